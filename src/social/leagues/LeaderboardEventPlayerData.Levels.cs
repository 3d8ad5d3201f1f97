// On which levels the red stars were won.
public partial class LeaderboardEventPlayerData
{
    /// <summary>
    /// Lies outside the range that ValidateTrackId accepts, which is why this track has a field and
    /// methods of its own instead of a place in levelData.
    /// </summary>
    private const int EndOfWorldTrack = -1;

    /// <summary>By the number of the level.</summary>
    private Dictionary<int, RedStarLevel>[]? redStarsCache;
    private Dictionary<int, RedStarLevel>? endOfWorldRedStarsCache;

    /// <summary>
    /// Builds all tracks at the first read, with the track id as index. SyncServerData sets the
    /// field to null after merging, so the next read builds it anew.
    /// </summary>
    private Dictionary<int, RedStarLevel>[] RedStarsCache => redStarsCache ??= [.. Enumerable.Range(0, PlayfieldDataDB.NUM_TRACKS).Select(ReadTrack)];

    private Dictionary<int, RedStarLevel> EndOfWorldRedStarsCache => endOfWorldRedStarsCache ??= Decode(EndOfWorldTrack, endOfWorldLevelData?.unlocked);

    /// <summary>Those of the last game, until the results have taken them.</summary>
    private (bool Completion, bool Time, bool Streak) newStars;

    /// <summary>The red stars that the results still have to show.</summary>
    public int NumPendingNewStars(bool redStarBooster, int redStarMulti) =>
        ((newStars.Completion ? 1 : 0) + (newStars.Time ? 1 : 0) + (newStars.Streak ? 1 : 0)) * (redStarBooster ? redStarMulti : 1);

    /// <summary>
    /// Reading clears: a second call gives three times false, and NumPendingNewStars gives 0 until
    /// Count runs again.
    /// </summary>
    public (bool Completion, bool Time, bool Streak) TakeNewStars()
    {
        var stars = newStars;
        newStars = default;
        return stars;
    }

    /// <summary>Of the level that is being played.</summary>
    public RedStarLevel? GetRedStarLevel()
    {
        var game = Services.Of<ILorvaneApp>();
        return game.IsCurrentLevelFromEndOfWorld() ? GetEndOfWorldRedStarLevel(game.EndOfWorldLevelIndex)
            : Lorvane.Inst.OrNull() is { } table ? GetRedStarLevel(Lorvane.TrackId, table.GetCurrentLevelId()) : null;
    }

    /// <summary>
    /// Null means that the level has no entry or that the track id is invalid. The check comes
    /// first because the id indexes an array.
    /// </summary>
    public RedStarLevel? GetRedStarLevel(int trackId, int levelId) =>
        RedStarLevel.ValidateTrackId(trackId) ? RedStarsCache[trackId].GetValueOrDefault(levelId) : null;

    /// <summary>
    /// Indexes count from 0 and keys from 1, so index 0 is found under key 1.
    /// </summary>
    public RedStarLevel? GetEndOfWorldRedStarLevel(int endOfWorldLevelIndex) => EndOfWorldRedStarsCache.GetValueOrDefault(endOfWorldLevelIndex + 1);

    /// <summary>How many red stars a won level brings now. What was won in this event already brings nothing again.</summary>
    public int UpdateRedStars(int trackId, int levelId, bool completion, bool time, bool streak)
    {
        if (!RedStarLevel.ValidateTrackId(trackId))
            return 0;
        var won = Count(RedStarsCache[trackId], trackId, levelId, completion, time, streak);
        // Count changes only the cache, so the encoded string has to follow once a star is won.
        // With nothing new it is left alone.
        if (won > 0)
            Track(trackId).unlocked = Encode(RedStarsCache[trackId], NumberOfLevels(trackId));
        return won;
    }

    public int UpdateEndOfWorldRedStars(int endOfWorldLevelIndex, bool completion, bool time, bool streak)
    {
        var won = Count(EndOfWorldRedStarsCache, EndOfWorldTrack, endOfWorldLevelIndex + 1, completion, time, streak);
        if (won > 0)
            (endOfWorldLevelData ??= new() { trackId = EndOfWorldTrack }).unlocked = Encode(EndOfWorldRedStarsCache, NumberOfEndOfWorldLevels());
        return won;
    }

    private static int NumberOfLevels(int trackId) => LorvaneGlobals.Inst?.playfieldDataDB?.tracks is { } tracks && trackId < tracks.Length ? tracks[trackId].NumAvailableLevels : 0;

    /// <summary>With the one that is being played.</summary>
    private static int NumberOfEndOfWorldLevels()
    {
        var reached = Services.Of<IEndOfWorldManager>().GetProgressingLevelIndex();
        // The progressing index counts from 0, so it equals the number of levels before it. While
        // index 4 is both reached and played, 4 + 1 = 5 levels are encoded; replaying index 2
        // gives 4.
        return reached + (Services.Of<ILorvaneApp>().EndOfWorldLevelIndex == reached ? 1 : 0);
    }

    /// <summary>Three bits for each level, as the player's own progress has them.</summary>
    private static string Encode(Dictionary<int, RedStarLevel> decoded, int numLevels)
    {
        var track = new PlayerLevelTrack();
        for (var level = 1; level <= numLevels; level++)
        {
            // A level without an entry is written with three times false, so that those after it
            // keep their places.
            var stars = decoded.GetValueOrDefault(level);
            track.UpdateLevelProgress(level - 1, stars?.completion == true, stars?.time == true, stars?.streak == true, false);
        }
        return track.Encode();
    }

    private static Dictionary<int, RedStarLevel> Decode(int trackId, string? encoded)
    {
        var track = new PlayerLevelTrack();
        track.Decode(encoded);
        // Only completed levels get an entry. The + 1 undoes the - 1 of Encode.
        return (track.levels ?? []).Where(static level => level.complete).ToDictionary(static level => level.levelIndex + 1,
            level => new RedStarLevel { trackId = trackId, levelId = level.levelIndex + 1, completion = true, time = level.speed, streak = level.streak });
    }

    /// <summary>
    /// The older list counts even when it is empty. DistinctBy keeps the first entry of a level, as
    /// ToDictionary throws on a repeated key.
    /// </summary>
    private Dictionary<int, RedStarLevel> ReadTrack(int trackId) => redStarLevels == null
        ? Decode(trackId, PlayerModelLevelTrack.GetTrack(levelData, trackId)?.unlocked)
        : redStarLevels.Where(level => level.trackId == trackId).DistinctBy(static level => level.levelId).ToDictionary(static level => level.levelId);

    /// <summary>
    /// Returns the very object that levelData holds, so that what UpdateRedStars writes into it
    /// stays. The id must have been checked before: AddTrack drops a track with an invalid one.
    /// </summary>
    private PlayerModelLevelTrack Track(int trackId)
    {
        if (PlayerModelLevelTrack.GetTrack(levelData, trackId) is not { } track)
            AddTrack(track = new() { trackId = trackId }, false);
        return track;
    }

    private void AddTrack(PlayerModelLevelTrack track, bool isEndOfWorldTrack)
    {
        if (isEndOfWorldTrack)
            endOfWorldLevelData = track;
        else if (RedStarLevel.ValidateTrackId(track.trackId))
            levelData = [.. levelData ?? [], track];
    }

    /// <summary>
    /// Marks the stars that the level didn't have yet and returns their number times the booster.
    /// If completion is held already and the level is won again with completion and time, only time
    /// is new: 1 star, or 2 with a multiplier of 2. newStars is overwritten even when nothing is
    /// new.
    /// </summary>
    private int Count(Dictionary<int, RedStarLevel> track, int trackId, int levelId, bool completion, bool time, bool streak)
    {
        if (!track.TryGetValue(levelId, out var level))
            track[levelId] = level = new RedStarLevel { trackId = trackId, levelId = levelId };
        // Compared before the lines below set the flags; after them nothing would look new.
        var (isNew, isFast, isStreak) = (completion && !level.completion, time && !level.time, streak && !level.streak);
        level.completion |= isNew;
        level.time |= isFast;
        level.streak |= isStreak;
        newStars = (isNew, isFast, isStreak);
        return ((isNew ? 1 : 0) + (isFast ? 1 : 0) + (isStreak ? 1 : 0)) * (IsRsbActiveForLevel() ? RedStarBoosterConfig.Inst?.rsbMultiplier ?? 1 : 1);
    }

    public class RedStarLevel
    {
        public int trackId;
        public int levelId;
        public bool completion;
        public bool time;
        public bool streak;

        public int starCount => (completion ? 1 : 0) + (time ? 1 : 0) + (streak ? 1 : 0);

        public static bool ValidateTrackId(int trackId)
        {
            var isValid = trackId is >= 0 and < PlayfieldDataDB.NUM_TRACKS;
            if (!isValid)
                Log.Warning("RedStar invalid trackId: " + trackId);
            return isValid;
        }
    }
}
