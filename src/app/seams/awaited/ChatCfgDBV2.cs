/// <summary>
/// Only the type exists here, with whatever DataAsset itself brings.
/// </summary>
[NotBuilt]
public class ChatCfgDBV2 : DataAsset;
