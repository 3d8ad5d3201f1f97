namespace SideloadConditions;

/// <summary>Tells whether the content of a feature should come now. Records name the class that they mean.</summary>
public abstract class Condition
{
    public abstract bool Value { get; }

    protected static bool CheckLevel(int featureLevel, int track, int numLevelsToBufferDownloads) =>
        PredictableFeatureUtils.CheckLevel(featureLevel, new PredictableFeatureLeeway { levels = numLevelsToBufferDownloads }, track);

    /// <summary>A feature counts from a while before it opens, so that its content is there in time.</summary>
    protected static bool CheckFeature<T>() where T : class => Services.Of<IBarrierService>().AfterBarrier
        && Locator.Inst.GetService<T>() is IPredictableFeature feature && feature.IsFeatureActiveOrWillBeSoon(DownloadOptimizer.Inst.OrNull()?.downloadEarly);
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

public sealed class And : Condition
{
    public Condition?[] conditions = [];

    public override bool Value => Array.TrueForAll(conditions, static condition => condition?.Value != false);
}

public sealed class Or : Condition
{
    public Condition?[] conditions = [];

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
