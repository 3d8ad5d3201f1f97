/// <summary>Brings the board game's button to the home screen if the configuration has the game; else nothing of it is loaded.</summary>
public sealed class BoardGameHudButtonLoader : Component
{
    protected override void OnFirstStep() => Lorvane.RunAfterBarrier(static () =>
    {
        if (new BoardGameConfigWrapper().IsFeatureFlagEnabled())
            Sole<BoardGameHudButtonView>.Use(null, activityIndicator: false);
    });
}

/// <summary>Stands where the other ways below the home screen do.</summary>
public sealed class BoardGameHudButtonController(IHUDButtonEventManager hudEvents) : HudButtonController<IHudButtonView>(hudEvents)
{
    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.FriendCenterAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.FriendCenterMustHide;

    protected override string HudButtonKey => "FriendCenter";

    /// <summary>The way there begins on an island.</summary>
    protected override bool ShouldBeActive() => IslandController.CurrentController.Exists();

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }
}

public class BoardGameHudButtonView : HudButtonView
{
    public void OnClicked() => Services.Of<IBoardGamedMainUIEntranceFlow>().StartTransitionToBoardGame("HUD", static () => { });

    protected override void OnCreated()
    {
        if (Sole<BoardGameHudButtonView>.Claim(this))
            base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<BoardGameHudButtonView>.Leave(this);
    }

    protected override void RegisterController() => Services.Make<BoardGameHudButtonController>().RegisterView(this);
}
