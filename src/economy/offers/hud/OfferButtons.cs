/// <summary>What the buttons that share the offers' place on the home screen have in common.</summary>
public static class OfferButtons
{
    /// <summary>On the map, before a level and in the club, but never in a game.</summary>
    public static bool IsPlaceOpen() => Lorvane.AfterBarrier && (Lorvane.Inst.OrNull() is not { } game || game.IsHomeScreenShowing()
        || LorvanePreGame.Inst.OrNull()?.IsShowing() == true || ClubMainScreenController.IsShowing);
}
