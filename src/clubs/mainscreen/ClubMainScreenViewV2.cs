public interface IClubMainScreenViewV2 : IFullScreenView
{
    /// <summary>For good.</summary>
    void Leave();

    void SetClubhouseIconSprite(Sprite? sprite);

    void ToggleTributeFindButtonGO(bool flag);
}

/// <summary>The club's home: its village by the hour of the day, with ways to all that the club does.</summary>
[CanUnloadPrefabInstance]
public class ClubMainScreenViewV2 : FullScreenView, IClubMainScreenViewV2
{
    public Image? clubhouseIconImage;

    /// <summary>While the volcano is awake, it leads to the next tribute.</summary>
    [OptionalReference]
    public GameObject? tributeFindBtnGO;

    /// <summary>Points to it in a lesson.</summary>
    [OptionalReference]
    public FtueArrowUIController? findButtonFtueArrow;

    private IClubMainScreenControllerV2? _controller;
    private Action? _onLoadedCallback;

    public static ClubMainScreenViewV2? Inst => Sole<ClubMainScreenViewV2>.Inst;

    public override string ScreenKey => "club_island";

    protected override GameStateMachine.State GameState => GameStateMachine.State.Club;

    public void Show(Action? onLoadedCallback)
    {
        _onLoadedCallback = onLoadedCallback;
        Show();
    }

    public void Leave()
    {
        showCfg!.destroyAfterHide = true;
        Hide();
    }

    public void DoRefreshClubUI() => _controller?.Refresh();

    /// <summary>A screen that belongs to the club lies over its home, which needs no drawing meanwhile.</summary>
    public void ToggleClubMainPanel(bool flag)
    {
        if (!panel.Exists())
            return;
        panel.SetActive(flag);
        if (flag)
            DoRefreshClubUI();
    }

    public void SetClubhouseIconSprite(Sprite? sprite) => clubhouseIconImage.OrNull()?.Sprite = sprite;

    public void ToggleTributeFindButtonGO(bool flag) => tributeFindBtnGO.OrNull()?.SetActive(flag);

    public void ShowFtueArrows() => findButtonFtueArrow.OrNull()?.ShowArrow(null);

    public void HideFtueArrows() => findButtonFtueArrow.OrNull()?.HideArrow();

    /// <summary>Wired to the button with the "i".</summary>
    public void OnInfoButtonClicked() => _controller?.OnInfoButtonClicked();

    /// <summary>Wired to the button with the friends.</summary>
    public void OnInviteButtonClicked() => ClubInviteUIController.LoadAndCall(static invite => invite.OrNull()?.Show(), false, true);

    /// <summary>Wired to the button with the cup.</summary>
    public void OnPlacesButtonClicked() => ClubhouseUIV2Controller.ShowTopClubs();

    /// <summary>Wired to the button that leads to the next tribute.</summary>
    public void OnTributeButtonClicked() => _controller?.OnTributeButtonClicked();

    protected override void OnCreated()
    {
        if (!Sole<ClubMainScreenViewV2>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        Lorvane.RunAfterBarrier(RegisterController);
    }

    protected override void OnDestroyed()
    {
        Sole<ClubMainScreenViewV2>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        (var callback, _onLoadedCallback) = (_onLoadedCallback, null);
        callback?.Invoke();
    }

    private void RegisterController()
    {
        if (!this.Exists())
            return;
        _controller = Services.Of<IClubMainScreenControllerV2>();
        _controller.RegisterView(this);
    }
}
