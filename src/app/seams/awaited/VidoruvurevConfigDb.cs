/// <summary>
/// An asset without settings, which doesn't implement the IVidoruvurevDbWrapper service.
/// </summary>
[NotBuilt]
public class VidoruvurevConfigDb : DataAsset;
