/// <summary>
/// A service without members; the marked FtueUiConfig doesn't count as answering it.
/// </summary>
[GameService]
public interface IFtueUiConfig;
