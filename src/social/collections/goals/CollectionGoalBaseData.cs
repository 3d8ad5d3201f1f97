/// <summary>What has to be done for a portrait.</summary>
public abstract class CollectionGoalBaseData
{
    public string id = "";
    public string titleStrId = "";

    /// <summary>{0} stands for the target.</summary>
    public string descStrId = "";
    public int target;

    /// <summary>The portrait.</summary>
    public string imageId = "";

    /// <summary>The same picture in gold.</summary>
    public bool goldVersion;
    public string collectionId = "";

    public virtual string TitleText => Text.Inst.TranslateIfContains(titleStrId);

    public virtual string DescriptionText => Describe(target);

    public virtual string ImageId => imageId;

    public abstract Type GetSyncDataType();

    public virtual bool ShouldShowInCollection() => true;

    protected string Describe(params object[] values) => string.Format(Text.Inst.TranslateIfContains(descStrId), values);
}

/// <summary>A goal whose progress follows from what the player has saved.</summary>
public abstract class GoalStateBased : CollectionGoalBaseData
{
    public abstract void UpdateProgress(bool shouldFlush);

    /// <summary>Progress never goes back.</summary>
    protected void RaiseTo(int count, bool shouldFlush)
    {
        if (CollectionSyncNamespace.Inst.GetOrCreateSyncData(id, shouldFlush) is { } record && record.Current < count)
            record.AddProgress(count - record.Current, shouldFlush);
    }
}
