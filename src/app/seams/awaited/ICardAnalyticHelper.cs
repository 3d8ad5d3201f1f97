/// <summary>
/// Declares no calls and has no GameService mark, so RegisterMissing skips it.
/// </summary>
public interface ICardAnalyticHelper;
