/// <summary>The simple menu: a row of buttons without a profile.</summary>
public class VexoMenu : Component
{
    private const string Mute = "mute";

    public ToggleButton? soundBtn;
    public ToggleButton? fbBtn;
    public ToggleButton? exitBtn;

    [OptionalReference]
    public JukeboxSoundFX? menuOpenSfx;

    [OptionalReference]
    public JukeboxSoundFX? menuCloseSfx;
    public FacebookMenuBtnCtrl? fbMenuBtnCtrl;

    private Animator? animator;

    public bool IsShowing => GameObject.ActiveInHierarchy && Animator?.StateOn().Is("Show") == true;

    private static bool IsMuted => Preferences.GetInt(Mute) == 1;

    private static bool IsPlaying => Lorvane.Inst.OrNull()?.IsPlayingGame == true;

    private Animator? Animator => animator ??= GetComponent<Animator>();

    // All of these are wired to the menu and to its buttons.

    public void Show(Dispatcher? sender = null)
    {
        if (GameObject.ActiveSelf)
            Animator?.Play("Show");
        else
            GameObject.SetActive(true);
        Refresh();
        LorvaneDebug.Inst.OrNull()?.ShowDebugMenuButton(null);
        menuOpenSfx.OrNull()?.PlaySFX();
    }

    public void Hide(Dispatcher? sender = null)
    {
        LorvaneDebug.Inst.OrNull()?.HideDebugMenuButton(null);
        if (!this.Exists() || !GameObject.ActiveSelf || Animator is not { } moves)
            return;
        if (!moves.StateOn().Is("Hide"))
            moves.Play("Hide");
        menuCloseSfx.OrNull()?.PlaySFX();
    }

    public void Refresh()
    {
        soundBtn!.Turn(!IsMuted);
        fbBtn!.Turn(Locator.Inst.GetService<IFacebookService>()?.IsLoggedIn != true);
        UpdateExitButton();
        fbMenuBtnCtrl!.UpdateState();
    }

    public void UpdateExitButton() => exitBtn!.Turn(IsPlaying);

    public void OnClickSoundButton()
    {
        var isOn = IsMuted;
        soundBtn!.Turn(isOn);
        if (isOn)
            LorvaneVexoButtons.Inst.OrNull()?.SoundOn();
        else
            LorvaneVexoButtons.Inst.OrNull()?.SoundOff();
    }

    public void OnClickBuyButton() => CoinsPurchaseUI.Inst.OrNull()?.ShowStore("vexo_menu");

    public void OnClickHomeButton()
    {
        if (IsPlaying)
            LorvaneVexoButtons.Inst.OrNull()?.QuitGame();
    }

    public void OnClickFeedbackButton() => LorvaneVexoButtons.Inst.OrNull()?.OnFeedbackClicked();

    public void OnClickHelpButton() => CallHelp.Inst.OrNull()?.Show();
}
