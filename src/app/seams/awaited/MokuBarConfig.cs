/// <summary>
/// Has no flag of its own and doesn't implement IMokuBarConfigWrapper.
/// </summary>
[NotBuilt]
public class MokuBarConfig : DataAsset;
