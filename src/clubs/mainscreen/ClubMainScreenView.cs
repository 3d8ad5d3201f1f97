public interface IClubMainScreenView : IFullScreenView
{
    /// <summary>What the button with the "i" opens.</summary>
    string HelpPage { get; }

    /// <summary>For good.</summary>
    void Leave();

    /// <summary>For another club. All that stands in the village asks for its club when it comes up.</summary>
    void BuildAnew();

    void SetClubhouseIconSprite(Sprite? sprite);

    void ToggleTributeFindButtonGO(bool flag);
}

/// <summary>The club's home: its village by the hour of the day, with ways to all that the club does.</summary>
[CanUnloadPrefabInstance]
public class ClubMainScreenView : AwaitedScreenView, IClubMainScreenView
{
    public string helpPage = "Perks";
    public Image? clubhouseIconImage;

    /// <summary>While the volcano is awake, it leads to the next tribute.</summary>
    [OptionalReference]
    public GameObject? tributeFindBtnGO;

    /// <summary>After the lessons they point to what the player could do first.</summary>
    public FtueArrowUIController[] ftueArrows = [];

    private IClubMainScreenController? _controller;

    public static ClubMainScreenView? Inst => Sole<ClubMainScreenView>.Inst;

    public string HelpPage => helpPage;

    public override string ScreenKey => "club_island";

    protected override GameStateMachine.State GameState => GameStateMachine.State.Club;

    public void Leave()
    {
        showCfg!.destroyAfterHide = true;
        // One that a screen of the club covers has nothing to hide, and would be found again half left.
        if (panel is { ActiveSelf: false })
            UnloadPrefabInstance();
        else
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

    public void BuildAnew()
    {
        if (!IsShowing())
            return;
        ToggleClubMainPanel(false);
        ToggleClubMainPanel(true);
    }

    public void SetClubhouseIconSprite(Sprite? sprite) => clubhouseIconImage.OrNull()?.Sprite = sprite;

    public void ToggleTributeFindButtonGO(bool flag) => tributeFindBtnGO.OrNull()?.SetActive(flag);

    public void ShowFtueArrows() => Array.ForEach(ftueArrows, static arrow => arrow.ShowArrow(null));

    public void HideFtueArrows() => Array.ForEach(ftueArrows, static arrow => arrow.HideArrow());

    /// <summary>Wired to the button with the "i".</summary>
    public void OnInfoButtonClicked() => _controller?.OnInfoButtonClicked();

    /// <summary>Wired to the button with the friends.</summary>
    public void OnInviteButtonClicked() => ClubInviteUIController.LoadAndCall(static invite => invite.OrNull()?.Show(), false, true);

    /// <summary>Wired to the button with the cup.</summary>
    public void OnPlacesButtonClicked() => ClubhouseUIV2Controller.ShowTopClubs();

    /// <summary>Wired to the button that leads to the next tribute.</summary>
    public void OnTributeButtonClicked()
    {
        HideFtueArrows();
        _controller?.OnTributeButtonClicked();
    }

    protected override void OnCreated()
    {
        if (!Sole<ClubMainScreenView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        this.RunAfterBarrier(RegisterController);
    }

    protected override void OnDestroyed()
    {
        Sole<ClubMainScreenView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        RunShowFinishedCallbackOnce();
    }

    private void RegisterController()
    {
        _controller = Services.Of<IClubMainScreenController>();
        _controller.RegisterView(this);
    }
}
