using System.Collections;

[Serializable]
public class RecipeItem
{
    public GameObject? parentObj;
    public Animator? animator;
    public UrlToUIImage? recipeUrl;
    public MokuBarInfoInventoryItem[] ingredients = [];
    public BetterButton? serveButton;

    /// <summary>Shows that all fruit is there.</summary>
    public GameObject? rewardStarburst;
}

/// <summary>A bubble over each guest: the drink, the fruit that it wants, and the button that serves it.</summary>
public class MokuBarRecipeView : Component
{
    public const string RECIPE_BUBBLE_SHOW_ANIM = "Show";
    public const string RECIPE_BUBBLE_HIDE_ANIM = "Hide";
    private const float RECIPE_BUBBLE_HIDE_ANIM_DURATION = 1.35f;
    private const float SERVE_DRINK_ANIM_DURATION = 4.5f;

    public RecipeItem[] recipeItems = [];

    private IMokuBarMainController? main;
    private MokuBarRecipeController? controller;
    private bool isServing;

    public event Action? Served;

    public void Initialize(MokuBarRecipeController controller, IMokuBarMainController main) => (this.controller, this.main) = (controller, main);

    public void ShowOrder(int seat, string recipeUrl, List<MokuBarIngredientConfig> ingredients, Dictionary<IngredientType, InventoryStorageData>? fruit)
    {
        var (item, isReady) = (recipeItems[seat], Wishes.AreFulfilled(ingredients, fruit));
        item.parentObj!.SetActive(true);
        item.recipeUrl!.url = recipeUrl;
        item.recipeUrl.DownloadImage();
        Wishes.Show(item.ingredients, ingredients, fruit);
        item.serveButton!.Interactable = isReady;
        item.rewardStarburst!.SetActive(isReady);
    }

    public void DeactivateRecipeItemObjForIndex(int seat) => recipeItems[seat].parentObj!.SetActive(false);

    /// <summary>Wired to the buttons. One guest after the other.</summary>
    public void OnClickServeButton(int seat)
    {
        if (isServing || controller == null)
            return;
        isServing = true;
        var guest = controller.Seated[seat];
        Services.Of<IMokuBarAnalytics>().ServeClick(guest.recipeId, guest.rewardId);
        UpdateMgr.Inst.StartSequence(GameObject, DoServe(seat)).onStopped += () => isServing = false;
    }

    private IEnumerator DoServe(int seat)
    {
        var (item, drink, guest) = (recipeItems[seat], controller!.DrinkOf(seat), controller.Seated[seat]);
        main!.ToggleMainViewNavigation(false);
        yield return new RunAfterCurrentCoroutine(_ => main.ToggleMainViewNavigation(true));
        item.animator.OrNull()?.Play(RECIPE_BUBBLE_HIDE_ANIM);
        yield return RECIPE_BUBBLE_HIDE_ANIM_DURATION;
        MokuBarServeDrinkView.LoadAndCall(view =>
        {
            if (view.Exists())
                view.Show(guest, drink);
            else
                HOKU.Error("Failed to load mokubar serve drink view", HOKU.Topic.MOKU_BAR);
        }, callOnFailure: true, activityIndicator: true);
        yield return SERVE_DRINK_ANIM_DURATION;
        var isDone = false;
        controller.Serve(seat, main.OnPrizeShown, _ => isDone = true);
        while (!isDone)
            yield return null;
        controller.ShowSeated();
        Served?.Invoke();
        item.animator.OrNull()?.Play(RECIPE_BUBBLE_SHOW_ANIM);
        main.CheckForEventCompletionAndShowCongratsView();
    }
}
