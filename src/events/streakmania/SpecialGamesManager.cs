/// <summary>
/// Numbers the special games and keeps their manager in a static property that only it or
/// subclasses set.
/// </summary>
public enum SpecialGamesType
{
    DadideZevuz = 0,
    MokuBar = 1,
}

/// <summary>Games with rules of their own.</summary>
[NotBuilt]
public partial class SpecialGamesManager : Component
{
    public static SpecialGamesManager? Inst { get; protected set; }

    public void ToggleTopHudScorePrefabInstanceObjForGameType(SpecialGamesType type, bool isOn)
    {
    }
}
