/*
 * Builds the full-screen list of the active event's guests, with recipe, difficulty, reward and
 * state for each. The view claims its single place and registers with the controller when created.
 * Once it starts to show, it refreshes the meter, reads who was served and who is seated, and
 * makes one list item per guest. Each item then looks up its own recipe and reward. The controller
 * stops the scrolling when the player leaves.
 */
using System.Globalization;

public interface IMokuBarMainPrizesView : IFullScreenView
{
    void SetScrollRectEnabled(bool enabled);
}

public interface IMokuBarMainPrizesController
{
    void RegisterView(IMokuBarMainPrizesView view);
}

public sealed class MokuBarMainPrizesController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareUtils)
    : FullScreenViewController<IMokuBarMainPrizesView>(fullScreenManager, hardwareUtils), IMokuBarMainPrizesController
{
    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed() => _view = null;

    protected override void OnExitClicked()
    {
        // The list is locked before the base class handles the exit, so it can't be scrolled while
        // the screen goes away.
        _view!.SetScrollRectEnabled(false);
        base.OnExitClicked();
    }
}

/// <summary>All guests in their order, with what they drink and what they pay.</summary>
[CanUnloadPrefabInstance]
public class MokuBarMainPrizesView : FullScreenView, IMokuBarMainPrizesView
{
    public GameObject? listItemCentre;
    public GameObject? listItemLeft;
    public GameObject? listItemRight;
    public RectTransform? contentTransform;
    public ScrollView? scrollRect;
    public MokuBarGuestsMeter? guestsMeter;

    protected override GameStateMachine.State GameState => GameStateMachine.State.MokuBarMainPrizes;

    public static void LoadAndCall(Action<MokuBarMainPrizesView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<MokuBarMainPrizesView>.Use(action, callOnFailure, activityIndicator);

    public void SetScrollRectEnabled(bool enabled) => scrollRect!.Enabled = enabled;

    protected override void OnCreated()
    {
        // An instance that fails to claim the place stops here, so it never registers and can't
        // replace the view that the controller holds.
        if (!Sole<MokuBarMainPrizesView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        Services.Of<IMokuBarMainPrizesController>().RegisterView(this);
    }

    protected override void OnDestroyed()
    {
        Sole<MokuBarMainPrizesView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        guestsMeter!.Show();
        var customers = Services.Of<IMokuBarCustomerSyncService>();
        // Missing progress data counts as nobody served and nobody seated, so the list still
        // appears, with every guest hidden.
        var served = (customers.GetRewardedCustomers() ?? []).ConvertAll(static one => one.customerId);
        var seated = (customers.GetActiveCustomersInSortedOrder() ?? []).ConvertAll(static one => one.customerId);
        // The prefab follows the place in a cycle of six: places 0 to 5 give centre, left, right,
        // left, centre, right. The test for every third place comes first, so place 2 is right
        // although it is even.
        foreach (var (place, customer) in customers.GetAllCustomersConfigDataForActiveEvent().Index())
            Instantiate((place + 1) % 3 == 0 ? listItemRight! : place % 2 == 0 ? listItemCentre! : listItemLeft!, contentTransform)
                .GetComponent<MokuBarPrizeListItem>()!.Show(customer, served.Contains(customer.customerId), seated.Contains(customer.customerId));
    }
}

/// <summary>A guest who was served, sits at the bar, or still waits in line.</summary>
public class MokuBarPrizeListItem : Component
{
    public UrlToUIImage? recipeUrl;
    public MokuBarInfoInventoryItem[] ingredients = [];
    public Label? difficultyText;
    public Image? rewardImg;
    public Label? rewardCountText;
    public Label? rewardTitleText;
    public GameObject? hiddenTaskObj;
    public GameObject? inProgressTaskObj;
    public GameObject? taskCompleteObj;

    public void Show(MokuBarCustomerConfig customer, bool isServed, bool isSeated)
    {
        var (config, rewards) = (Services.Of<IMokuBarConfigWrapper>(), Services.Of<MokuBarRewards>());
        // Just one of the three marks is on. Being served wins over being seated: with both flags
        // true, only taskCompleteObj shows.
        taskCompleteObj!.SetActive(isServed);
        inProgressTaskObj!.SetActive(isSeated && !isServed);
        hiddenTaskObj!.SetActive(!isSeated && !isServed);
        recipeUrl!.url = config.GetRecipeConfigForId(customer.recipeId)?.recipeImageUrl ?? "";
        recipeUrl.DownloadImage();
        // The key is lowered without regard to the player's culture, so that it stays the same on
        // every device.
        difficultyText!.Text = Text.Inst.TranslateIfContains($"moku_bar_{customer.difficultyType}".ToLowerInvariant());
        if (rewards.GetRewardVisualEntry(customer.rewardId) is { } visual)
            (rewardImg!.Sprite, rewardImg.Material) = (visual.Sprite, visual.GetMaterial(RewardMaterialSetting.Normal));
        var reward = rewards.GetRewardItem(customer.rewardId);
        // Digits are grouped the way the player's culture does it, with no decimals: 1500 reads
        // "x1,500" in US English. A missing reward reads "x0".
        rewardCountText!.Text = string.Format(CultureInfo.CurrentCulture, "x{0:n0}", reward?.GetAmount() ?? 0);
        rewardTitleText!.Text = reward?.GetLocalizedName() ?? "";
        // Fruit wishes are filled in for seated guests only; for others the ingredients stay as
        // the prefab has them.
        if (isSeated)
            Wishes.Show(ingredients, config.GetIngredientsConfigForRecipe(customer.recipeId), Services.Of<IMokuBarInventorySyncService>().GetCurrentInventoryStorageAsMap());
    }
}
