/*
 * Turns a sparse list of level entries into one ready setting for the level that is asked for.
 * GetSettingsForLevel picks the nearest admitted entry on each side, measures how far the level
 * lies between them and blends their numbers, then adds the difficulty peaks and the easing for
 * failed attempts. The last answer is kept and given again while the inputs and the enabled flag
 * stay the same. Neighbours on different tracks are compared through a level count that runs on
 * across tracks.
 */
namespace SmartDealer;

public interface ISmartDealerConfig
{
    bool IsEnabled { get; }

    ILevelSetting GetSettingsForLevel(LevelSettingInputs inputs);
}

/// <summary>How much the dealer may help, by level. Levels between two entries get something between.</summary>
public partial class SmartDealerConfig : ValidatedScriptableObject, ISmartDealerConfig
{
    public bool enabled;
    /// <summary>
    /// Keep the entries in rising order of track and level: the search forward takes the first hit
    /// in array order, while the search backward compares them itself.
    /// </summary>
    public SettingForLevel[] settings = [];

    private CachedSetting cachedSetting;

    public static ISmartDealerConfig? Inst => Locator.Inst.GetService<ISmartDealerConfig>();

    /// <summary>While it is on, cards get their values only when they are exposed.</summary>
    public static bool SMART_DEALER_FEATURE_ENABLED => Inst is { IsEnabled: true };

    public virtual bool IsEnabled => enabled;

    public virtual ILevelSetting GetSettingsForLevel(LevelSettingInputs inputs)
    {
        // An empty cache holds a null setting, so the first call fails this test and computes.
        if (cachedSetting is { setting: { } known } && cachedSetting.inputs == inputs && cachedSetting.systemEnabled == enabled)
            return known;
        // Each search falls back to any admitted entry, so both are null together: when the dealer
        // is off or no entry is admitted. One default entry then stands on both sides.
        var before = enabled ? FindNearestSettingAtOrBefore(inputs) : null;
        var after = enabled ? FindNearestSettingAtOrAfter(inputs) : null;
        before ??= after ?? new SettingForLevel();
        after ??= before;
        var setting = LerpAndPrepare(before, after, InverseLerp(before, after, inputs.trackId, inputs.levelNum), inputs);
        cachedSetting = new CachedSetting(setting, inputs, enabled);
        return setting;
    }

    /// <summary>A level's number as if all tracks were one.</summary>
    public int GetContinuousLevelIndex(int trackId, int levelNum) => levelNum + CountLevelsBeforeTrack(trackId);

    /// <summary>
    /// Track ids count from 0 here. With tracks of 20 and 30 levels, track 2 gives 50, so its level
    /// 5 has the continuous index 55. Without globals or a database the sum is 0.
    /// </summary>
    public virtual int CountLevelsBeforeTrack(int trackId) =>
        (LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.tracks ?? []).Take(trackId).Sum(static track => track.playfieldDatas.Length);

    /// <summary>Looks for a level before this one, then for one on this track or before, then for any.</summary>
    private SettingForLevel? FindNearestSettingAtOrBefore(LevelSettingInputs inputs) =>
        Last(inputs, entry => entry.levelNum <= inputs.levelNum && entry.trackId <= inputs.trackId)
        ?? Last(inputs, entry => entry.trackId <= inputs.trackId) ?? Last(inputs, static _ => true);

    private SettingForLevel? FindNearestSettingAtOrAfter(LevelSettingInputs inputs) =>
        Admitted(inputs).FirstOrDefault(entry => entry.levelNum >= inputs.levelNum && entry.trackId >= inputs.trackId)
        ?? Admitted(inputs).FirstOrDefault(entry => entry.trackId >= inputs.trackId) ?? Admitted(inputs).FirstOrDefault();

    /// <summary>
    /// The track is compared before the level, so track 2 level 5 beats track 1 level 30. Null if
    /// nothing fits.
    /// </summary>
    private SettingForLevel? Last(LevelSettingInputs inputs, Func<SettingForLevel, bool> isWanted) =>
        Admitted(inputs).Where(isWanted).MaxBy(static entry => (entry.trackId, entry.levelNum));

    /// <summary>
    /// For a completed level, entries that are disabled after beating it drop out, and the
    /// remaining ones fill the gap.
    /// </summary>
    private IEnumerable<SettingForLevel> Admitted(LevelSettingInputs inputs) =>
        settings.Where(entry => !inputs.alreadyCompleted || !entry.disableAfterBeatingLevel);

    /// <summary>
    /// Level numbers are enough while all three lie on one track. Level 15 between 10 and 20 gives
    /// 0.5; equal ends give 0, which takes the entry before and avoids a division by zero.
    /// </summary>
    private float InverseLerp(ReadySettingForLevel before, ReadySettingForLevel after, int trackId, int levelNum)
    {
        var (a, b, value) = (before.levelNum, after.levelNum, levelNum);
        if (before.trackId != trackId || after.trackId != trackId)
            (a, b, value) = (GetContinuousLevelIndex(before.trackId, a), GetContinuousLevelIndex(after.trackId, b),
                GetContinuousLevelIndex(trackId, value));
        return a == b ? 0 : MathUtil.InverseLerpClamped(a, b, value);
    }

    private static ReadySettingForLevel LerpAndPrepare(SettingForLevel a, SettingForLevel b, float t, LevelSettingInputs inputs)
    {
        var tries = Between(static entry => entry.targetTries);
        var frequency = Between(static entry => entry.difficultyPeakFrequency);
        // The peak grows within each period and falls back to nothing at its multiples: with a
        // frequency of 10, level 23 adds 0.3 of the intensity and level 30 adds none.
        if (frequency > 0)
            tries += inputs.levelNum % frequency / frequency * Between(static entry => entry.difficultyPeakIntensity);
        // However often somebody fails, it never gets harder again.
        var eased = MathF.Min(Between(static entry => entry.easierPerTry) * inputs.numPreviousAttempts, MathF.Max(tries, 0));
        // With 5 tries, 0.5 easier per try and 4 earlier attempts, the target is 3; from 10
        // attempts on it stays at 0.
        return new ReadySettingForLevel
        {
            trackId = inputs.trackId,
            levelNum = inputs.levelNum,
            targetTries = tries - eased,
            stockWeightMods = new FloatRange(Between(static entry => entry.stockWeightMods.min), Between(static entry => entry.stockWeightMods.max)),
            playfieldWeightMods =
                new FloatRange(Between(static entry => entry.playfieldWeightMods.min), Between(static entry => entry.playfieldWeightMods.max)),
            minDeckSize = Between(static entry => entry.minDeckSize),
        };

        float Between(Func<SettingForLevel, float> part) => MathUtil.LerpClamped(part(a), part(b), t);
    }

    private readonly record struct CachedSetting(ReadySettingForLevel? setting, LevelSettingInputs inputs, bool systemEnabled);
}
