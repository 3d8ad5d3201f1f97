/// <summary>
/// An empty configuration that takes its behaviour from ValidatedScriptableObject, not directly
/// from DataAsset.
/// </summary>
[NotBuilt]
public class WheelV2Config : ValidatedScriptableObject;
