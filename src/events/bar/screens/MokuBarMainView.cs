/*
 * Shows the bar's main screen and passes button touches on to its controller. Creation claims the
 * single instance, fetches the main and recipe controllers and hands them the child views. Each
 * start of a show then seats customers, refreshes the texts and starts the loop behind the timer.
 * The button handlers and the show steps use fields that only OnCreated sets, so they rely on its
 * claim having succeeded.
 */
using System.Collections;

public interface IMokuBarMainView : IFullScreenView
{
    void ToggleButtons(bool canNavigate);

    /// <summary>For good.</summary>
    void Leave();
}

/// <summary>The bar with its guests: what they want, what lies in the cooler, and the way to the table where the fruit is won.</summary>
[CanUnloadPrefabInstance]
public class MokuBarMainView : AwaitedScreenView, IMokuBarMainView
{
    private const float TIMER_UPDATE_PAUSE = 1;

    public MokuBarRecipeView? recipeView;
    public MokuBarCustomerView? customerView;
    public MokuBarRewardView? rewardView;
    public BetterButton? playBtn;

    /// <summary>Takes all touches while a drink is served.</summary>
    public GameObject? blocker;
    public Label? timerTxt;
    public Label? entryCostTxt;
    public MokuBarGuestsMeter? guestsMeter;
    public InfoBubbleUICaller? inventoryInfoBubble;

    private IMokuBarMainController controller = null!;
    private MokuBarRecipeController recipes = null!;

    protected override GameStateMachine.State GameState => GameStateMachine.State.MokuBarMain;

    public static void LoadAndCall(Action<MokuBarMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<MokuBarMainView>.Use(action, callOnFailure, activityIndicator);

    public void InitializeAndShowMainView(Action? onFinishShowCallback, bool withFade) => Show(onFinishShowCallback);

    /// <summary>
    /// The blocker is the inverse of the flag: true takes it away so that touches reach the
    /// buttons, false lays it over them. The buttons themselves keep their state.
    /// </summary>
    public void ToggleButtons(bool canNavigate) => blocker!.SetActive(!canNavigate);

    public void Leave()
    {
        // Set ahead of Hide, so that the hide which follows ends in destruction and not in a view
        // kept for another show.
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
        // A refused instance stops here, before it could register itself with the shared
        // controllers.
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
        // Seats are filled through the main controller before the recipe controller is told to
        // show them.
        controller.SeatFirstCustomers();
        recipes.ShowSeated();
        guestsMeter!.Show();
        entryCostTxt!.Text = PriceHelper.AbbreviatePrice(controller.GetCoinEntryCost());
        UpdateMgr.Inst.StartSequence(GameObject, DoShowTime());
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        RunShowFinishedCallbackOnce();
    }

    /// <summary>
    /// Text and button are set before the first wait, so both are right as soon as the loop starts.
    /// An event that expires during a pause disables the play button on the next round, not at
    /// once.
    /// </summary>
    private IEnumerator DoShowTime()
    {
        while (true)
        {
            timerTxt!.Text = controller.GetTimeRemainingText();
            playBtn!.Interactable = !controller.HasEventExpired();
            yield return TIMER_UPDATE_PAUSE;
        }
    }
}
