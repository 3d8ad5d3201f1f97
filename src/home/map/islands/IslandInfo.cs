public interface IIslandInfo
{
    int GetTrackID();

    int GetIslandID();

    bool IsCompleted();

    bool IsLevelUnlockAnimationPlayed(int levelNum);

    int CurrentLevelNum { get; }

    int EndLevelNum { get; }

    int EndLevelNumOnSector { get; }

    int StartLevelNum { get; }

    bool IsUnlocked { get; }
}

/// <summary>
/// An island of the map: a run of levels on a track. The islands of a track follow each other without gaps. Each is a record in "islands/", and
/// its map a template of the same name.
/// </summary>
public partial class IslandInfo : DataAsset, IIslandInfo
{
    private const int LevelsPerTimeOfDay = 5;
    private const int TimesOfDay = 3;

    /// <summary>What sounds at each time of day, from level to level in turns.</summary>
    private static readonly string[][][] Music =
    [
        [["Music_table"], ["Music_happyDays"]],
        [["Music_tableSunset"], ["Music_limestoneHill"]],
        [["Music_tableNight"], ["Music_tableNight"]],
    ];

    /// <summary>A key of the texts.</summary>
    [Stored("islandName")]
    private string nameKey = "";
    public int trackID;

    /// <summary>Counts from 1 within the track.</summary>
    public int islandID;
    public int startLevelNum;
    public int endLevelNum;
    public int endCutSceneIndex;

    /// <summary>Shown, but not yet released.</summary>
    public bool comingSoon;
    public Sprite? islandSprite;

    /// <summary>Where its levels play, unless they say otherwise.</summary>
    public LorvaneGetAways.DecoId decoId;

    /// <summary>Every island that is written, track by track.</summary>
    public static IslandInfo[] All =>
        [.. Resources.LoadAll<IslandInfo>("islands").OrderBy(static island => island.trackID).ThenBy(static island => island.islandID)];

    /// <summary>Gives its levels their scenery, and every five of them another time of day. A level that names its own keeps it.</summary>
    public void SetSceneries(PlayfieldData[] track)
    {
        for (var number = startLevelNum; number <= Math.Min(endLevelNum, track.Length); number++)
        {
            var level = track[number - 1];
            if (level.decoId == default)
            {
                level.decoId = decoId;
                if (level.timeOfDay == default)
                    level.timeOfDay = (LorvaneGetAways.TimeOfDay)((number - startLevelNum) / LevelsPerTimeOfDay % TimesOfDay);
            }
        }
    }

    /// <summary>Also for levels that lie on no island.</summary>
    public static void SetMusic(PlayfieldData[] track)
    {
        foreach (var (index, level) in track.Index())
            if (level.musicNames.Length == 0)
                level.musicNames = Music[(int)level.timeOfDay][(index + 1) % 2];
    }

    public string islandName => Text.Inst?.TranslateIfContains(nameKey) ?? nameKey;

    public int GetTrackID() => trackID;

    public int GetIslandID() => islandID;

    public int StartLevelNum => startLevelNum;

    public int EndLevelNumOnSector => endLevelNum;

    public string IslandInfoForInstrumentation() => $"{trackID},{islandID}";
}
