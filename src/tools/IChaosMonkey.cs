/// <summary>
/// Declares an optional service without members, so there is nothing to call.
/// </summary>
[GameService(Optional = true)]
public interface IChaosMonkey;
