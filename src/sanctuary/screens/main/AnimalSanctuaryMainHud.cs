using State = GameStateMachine.State;

/// <summary>The buttons of the main screen, and the game's own counters and chat with them.</summary>
public sealed class AnimalSanctuaryMainHudController(IVexoHudButtonView vexoHud, IChatManagerWrapper chatManager, IGameStateMachine gameStateMachine,
    ICustomLogger logger) : IAnimalSanctuaryMainHudController
{
    private IAnimalSanctuaryMainHudView? _view;

    public IAnimalSanctuaryRescueHudController? RescueHudController => _view?.RescueHudController;

    public void RegisterView(IAnimalSanctuaryMainHudView view) => _view = view;

    public void Show()
    {
        if (_view == null)
        {
            logger.ErrorLog("AnimalSanctuaryMainHudController.Show() - view is null");
            return;
        }
        chatManager.TryShow();
        _view.ToggleCloseButtonVisibility(true);
        _view.ToggleInfoButtonVisibility(true);
        if (gameStateMachine.GetState() is State.EventHubMain or State.AnimalHabitat)
            return;
        vexoHud.ToggleHudVisibility(true);
        vexoHud.Show(null);
    }

    public void Hide()
    {
        if (_view == null)
        {
            logger.ErrorLog("AnimalSanctuaryMainHudController.Hide() - view is null");
            return;
        }
        if (gameStateMachine.GetState() != State.EventHubMain)
            chatManager.TryHide();
        vexoHud.ToggleHudVisibility(false);
        _view.ToggleCloseButtonVisibility(false);
        _view.ToggleInfoButtonVisibility(false);
    }

    public void ToggleRescueHudVisibility(bool visible) => RescueHudController?.ToggleVisibility(visible);
}

public class AnimalSanctuaryMainHudView : Component, IAnimalSanctuaryMainHudView
{
    public BetterButton? closeBtn;
    public BetterButton? infoBtn;
    public AnimalSanctuaryRescueHudView? rescueHudView;

    public IAnimalSanctuaryRescueHudController? RescueHudController => rescueHudView.OrNull()?.Controller;

    public void ToggleCloseButtonVisibility(bool isVisible) => closeBtn.OrNull()?.GameObject.SetActive(isVisible);

    public void ToggleInfoButtonVisibility(bool isVisible) => infoBtn.OrNull()?.GameObject.SetActive(isVisible);

    protected override void OnCreated() => this.RunAfterBarrier(() =>
        Locator.Inst.GetRequiredService<IAnimalSanctuaryMainHudController>().RegisterView(this));
}
