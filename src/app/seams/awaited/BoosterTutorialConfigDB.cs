/// <summary>
/// Carries no tutorial data; code can refer to the type alone.
/// </summary>
[NotBuilt]
public class BoosterTutorialConfigDB : DataAsset;
