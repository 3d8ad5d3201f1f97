public interface IBetUpPregameView
{
    GameObject GameObject { get; }

    IBetUpPregameController? Controller { get; }

    void Refresh(int multiplier);

    void ToggleTutorial(bool active);
}

/// <summary>Shows the bet of the next game, with a button to raise and one to lower it.</summary>
[CanUnloadPrefabInstance]
public class BetUpPregameView : Component, IBetUpPregameView
{
    private const string meter_anim_prefix = "bet_up_meter_";

    public Animator? meterAnim;
    public Label? multiplierText;

    /// <summary>One for each step of the meter.</summary>
    public GameObject[] meterObjs = [];
    public BetUpButton? upBtn;
    public BetUpButton? downBtn;
    public GameObject? betupButtonFinger;

    private static BetUpPregameView? _inst;

    private IBetUpPregameController? _controller;

    public IBetUpPregameController Controller => _controller ??= new BetUpPregameController(this);

    public static void LoadAndCall(PrefabInstance? slot, Action<BetUpPregameView?>? action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.InstantiatePrefabInstance(slot, typeof(BetUpPregameView), static () => _inst.Exists(), () => action?.Invoke(_inst.OrNull()), callOnFailure, activityIndicator);

    /// <summary>Wired to the buttons.</summary>
    public void OnClickUp() => Controller.OnClickUp();

    public void OnClickDown() => Controller.OnClickDown();

    public void Refresh(int multiplier)
    {
        var (step, last) = (multiplier - 1, meterObjs.Length - 1);
        multiplierText?.Text = $"{Math.Clamp(step, 0, last) + 1}x";
        upBtn?.SetActive(step < last || last == 0);
        downBtn?.SetActive(step > 0 && last > 0);
        AnimatorHelper.PlayAnimation(meterAnim, meter_anim_prefix + multiplier, waitToEnableAnimator: true);
        LorvanePreGame.Inst.OrNull()?.UpdatePreGameScreenFromBetup();
    }

    public void ToggleTutorial(bool active) => betupButtonFinger?.SetActive(active);

    protected override void OnCreated() => _inst = this;

    protected override void OnDestroyed() => _inst = null;
}

/// <summary>A button that looks different while it has nothing to do.</summary>
public class BetUpButton : Component
{
    public BetterButton? button;
    public GameObject? activeGrp;
    public GameObject? inActiveGrp;

    public void SetActive(bool active)
    {
        button?.Interactable = active;
        activeGrp?.SetActive(active);
        inActiveGrp?.SetActive(!active);
    }
}
