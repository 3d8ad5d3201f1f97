/// <summary>
/// A data asset without goals, listed by SeamReport through its mark.
/// </summary>
[NotBuilt]
public class GoalDataDB : DataAsset;
