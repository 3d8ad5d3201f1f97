using System.Collections;

public interface IMokuBarMainView : IFullScreenView
{
    void ToggleButtons(bool canNavigate);

    /// <summary>For good.</summary>
    void Leave();
}

/// <summary>The bar with its guests: what they want, what lies in the cooler, and the way to the table where the fruit is won.</summary>
[CanUnloadPrefabInstance]
public class MokuBarMainView : FullScreenView, IMokuBarMainView
{
    private const float TIMER_UPDATE_PAUSE = 1;

    public MokuBarRecipeView? recipeView;
    public MokuBarCustomerView? customerView;
    public MokuBarRewardView? rewardView;
    public BetterButton? exitBtn;
    public BetterButton? prizesBtn;
    public BetterButton? playBtn;
    public BetterButton? inventoryInfoBtn;
    public BetterButton? ftueInfoBtn;
    public Label? timerTxt;
    public Label? entryCostTxt;
    public MokuBarGuestsMeter? guestsMeter;
    public InfoBubbleUICaller? inventoryInfoBubble;

    private IMokuBarMainController controller = null!;
    private MokuBarRecipeController recipes = null!;
    private Action? onFinishShow;
    private bool canNavigate = true;

    protected override GameStateMachine.State GameState => GameStateMachine.State.MokuBarMain;

    public static void LoadAndCall(Action<MokuBarMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<MokuBarMainView>.Use(action, callOnFailure, activityIndicator);

    public void InitializeAndShowMainView(Action? onFinishShowCallback, bool withFade)
    {
        onFinishShow = onFinishShowCallback;
        Show();
    }

    public void ToggleButtons(bool canNavigate)
    {
        this.canNavigate = canNavigate;
        foreach (var button in (ReadOnlySpan<BetterButton?>)[exitBtn, prizesBtn, inventoryInfoBtn, ftueInfoBtn])
            button!.Interactable = canNavigate;
        ShowTime();
    }

    public void Leave()
    {
        showCfg!.destroyAfterHide = true;
        Hide();
    }

    /// <summary>Wired to the buttons.</summary>
    public void OnClickPlayButton() => controller.OnClickPlayButton();

    /// <inheritdoc cref="OnClickPlayButton"/>
    public void OnClickPrizesButton() => controller.OnClickPrizesButton();

    /// <inheritdoc cref="OnClickPlayButton"/>
    public void OnClickInfoButton() => controller.OnClickInfoButton();

    /// <inheritdoc cref="OnClickPlayButton"/>
    public void OnClickInventoryButton() => inventoryInfoBubble!.ShowMokuBarInventoryInfoBubble(GameModeKeys.MokuBar, null, false, true);

    protected override void OnCreated()
    {
        if (!Sole<MokuBarMainView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        controller = Services.Of<IMokuBarMainController>();
        controller.RegisterView(this);
        recipes = Services.Of<MokuBarRecipeController>();
        recipes.RegisterView(recipeView!, rewardView!, customerView!);
        recipeView!.Initialize(recipes, controller);
        recipeView.Served += guestsMeter!.Show;
    }

    protected override void OnDestroyed()
    {
        Sole<MokuBarMainView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        controller.SeatFirstCustomers();
        recipes.ShowSeated();
        guestsMeter!.Show();
        entryCostTxt!.Text = PriceHelper.AbbreviatePrice(controller.GetCoinEntryCost());
        UpdateMgr.Inst.StartSequence(GameObject, DoShowTime());
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        (var callback, onFinishShow) = (onFinishShow, null);
        callback?.Invoke();
    }

    private IEnumerator DoShowTime()
    {
        while (true)
        {
            ShowTime();
            yield return TIMER_UPDATE_PAUSE;
        }
    }

    private void ShowTime()
    {
        timerTxt!.Text = controller.GetTimeRemainingText();
        playBtn!.Interactable = canNavigate && !controller.HasEventExpired();
    }
}
