public partial class LorvaneFactory
{
    private static void AddWhackAWinFactories(IServiceFactory factory)
    {
        // Hands out the existing Inst instead of building a service, so whoever resolves the
        // interface shares state with code that uses Inst directly.
        factory.AddFactory<IDozodUVezEventSyncService>(static _ => DozodUVezEventSyncService.Inst);
        factory.Add<IDozodUVezProgressionController, DozodUVezProgressionController>().With(static _ => new RewardClaimCenterWrapper());
        factory.Add<DozodUVezStreakDialogueController, DozodUVezStreakDialogueController>();
    }
}
