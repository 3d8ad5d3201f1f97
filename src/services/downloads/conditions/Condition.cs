namespace SideloadConditions;

/// <summary>Tells whether the content of a feature should come now. Records name the class that they mean.</summary>
public abstract class Condition
{
    public abstract bool Value { get; }

    /// <summary>What the backend has to say about features is known only then.</summary>
    protected static bool AfterBarrier => Services.Of<IBarrierService>().AfterBarrier;

    protected static bool CheckLevel(int featureLevel, int track, int numLevelsToBufferDownloads) =>
        PredictableFeatureUtils.CheckLevel(featureLevel, new PredictableFeatureLeeway { levels = numLevelsToBufferDownloads }, track);

    /// <summary>A feature counts from a while before it opens, so that its content is there in time.</summary>
    protected static bool CheckFeature<T>() where T : class => CheckFeature(Locator.Inst.GetService<T>());

    protected static bool CheckFeature(object? feature) => AfterBarrier && feature is IPredictableFeature predictable
        && predictable.IsFeatureActiveOrWillBeSoon(DownloadOptimizer.Inst.OrNull()?.downloadEarly);

    /// <summary>Two levels before it.</summary>
    protected static bool IsNearLevelOfMap(int level) => CheckLevel(level, PlayfieldDataDB.MAIN_TRACK_ID, 2);
}

public class Always : Condition
{
    public override bool Value => true;
}

/// <summary>Also before anybody could need it.</summary>
public sealed class AlwaysPreload : Always;

public sealed class Never : Condition
{
    public override bool Value => false;
}

public abstract class MultiCondition : Condition
{
    /// <summary>Places without one don't count.</summary>
    public Condition?[] conditions = [];
}

public sealed class And : MultiCondition
{
    public override bool Value => Array.TrueForAll(conditions, static condition => condition?.Value != false);
}

public sealed class Or : MultiCondition
{
    public override bool Value => Array.Exists(conditions, static condition => condition?.Value == true);
}

public abstract class LevelCondition : Condition
{
    public int level;
    public int track;

    public override bool Value => CheckLevel(level, track, NumLevelsToBufferDownloads);

    protected abstract int NumLevelsToBufferDownloads { get; }
}

public sealed class ReachingLevel : LevelCondition
{
    protected override int NumLevelsToBufferDownloads => 2;
}

public sealed class NearLevel : LevelCondition
{
    protected override int NumLevelsToBufferDownloads => DownloadOptimizer.Inst.OrNull()?.downloadEarly.levels ?? 8;
}
