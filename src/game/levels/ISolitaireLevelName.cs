/// <summary>The names of levels as players see them.</summary>
[GameService]
public interface ISolitaireLevelName
{
    string GetName(int trackId, int level, int levelOverrideIndex);

    bool IsLevelEndOfWorld();
}

[NotBuilt]
public partial class SolitaireLevelName
{
    public static string GetTrackName(int trackId) => "";
}
