/// <summary>
/// Declares no members and no service mark, so it serves only as a type.
/// </summary>
public interface IPlayerAssist;
