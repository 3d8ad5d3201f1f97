/*
 * Follows an endless offer from its announcement through one purchase to the button it leaves on
 * the map. The game is brought forward first, and a second player then opens the same folder with
 * the same clock. Purchases need a store that has answered, so the waits at the start come before
 * the offer is triggered.
 */
namespace Tests.Road;

public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 540, "de")]
    [View(2560, 1080, "de")]
    public void EndlessOffer(int width, int height, string language)
    {
        using var album = OpenAlbum("endless offer", width, height, language);
        var clock = new Watch(2026, 1, 3);
        RoadPlayer.Reach(45, folder, 3, album.Window, clock);
        using var player = new RoadPlayer(folder, 3, album.Window, clock);
        player.StepUntil("the store answers", static () => RoadPlayer.IsOnMap && ZOZNetworkUtil.Inst.IsSynced && IAPGates.IsReadyToMakePurchases);
        player.Step(60);
        // The guide and other dialogs must be gone first, or they could cover the offer.
        player.StepUntil("the guide has shown what is new there", () => !RoadPlayer.IsGuideExplaining && player.IsUndisturbed);
        player.TakesOffers = true;
        AnnouncementController.Inst!.TriggerDipsAnnouncement("endless260103");
        // Waits for the buy button itself, because the next click needs it.
        player.StepUntil("the offer comes", () => player.Find("parcel-1/place/buy") != null);
        player.Step(90);
        album.Photograph("offer");
        player.Click("parcel-1/place/buy");
        player.StepUntil("the parcel is open", () => player.Find("panel/exit") != null);
        player.Click("panel/exit");
        player.Step(150);
        album.Photograph("the next parcel");
        player.PressBack();
        player.Step(150);
        album.Photograph("its button");
        player.AssertContent();
    }
}
