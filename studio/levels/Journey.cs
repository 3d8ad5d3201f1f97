namespace Studio.Levels;

/// <summary>All levels of the map in the order in which players come to them. The second world goes on where the first ends.</summary>
internal static class Journey
{
    private const int SecondWorld = PlayfieldDataDB.MOKUSKIES_TRACK_ID;

    public static int[] Tracks { get; } = [PlayfieldDataDB.MAIN_TRACK_ID, SecondWorld];

    public static int FirstWorldLevels { get; } = Island.All.Count(static island => island.Track == PlayfieldDataDB.MAIN_TRACK_ID) * Island.Levels;

    public static (int Track, int Level) PlaceOf(int number) =>
        number > FirstWorldLevels ? (SecondWorld, number - FirstWorldLevels) : (PlayfieldDataDB.MAIN_TRACK_ID, number);

    public static int NumberOf(PlayfieldData level) => level.TrackId == SecondWorld ? FirstWorldLevels + level.LevelNum : level.LevelNum;

    public static string NameOf(int number) => LevelFiles.NameOf(PlaceOf(number).Track, PlaceOf(number).Level);
}
