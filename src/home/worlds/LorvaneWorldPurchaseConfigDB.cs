public class LorvaneWorldPurchaseConfigDB : DataAsset
{
    public LorvaneWorldPurchaseConfig[] worldPurchaseConfigs = [];

    public static LorvaneWorldPurchaseConfigDB? Inst => LorvaneGlobals.Inst?.worldPurchaseConfigDB;

    public LorvaneWorldPurchaseConfig? GetWorldPurchaseConfigByTrack(int trackId) =>
        Array.Find(worldPurchaseConfigs, config => config.Exists() && config.trackId == trackId);
}
