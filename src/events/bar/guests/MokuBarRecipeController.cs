/// <summary>The orders at the bar, and serving them.</summary>
public sealed class MokuBarRecipeController(IMokuBarConfigWrapper config, IMokuBarInventorySyncService inventory, IMokuBarCustomerSyncService customers,
    MokuBarRewards rewards, IMokuBarAnalytics analytics)
{
    private readonly Dictionary<int, List<MokuBarIngredientConfig>> activeCustomersToIngredientsMap = [];
    private MokuBarRecipeView? view;
    private MokuBarRewardView? rewardView;
    private MokuBarCustomerView? customerView;

    public List<MokuBarCustomerConfig> Seated { get; private set; } = [];

    public void RegisterView(MokuBarRecipeView view, MokuBarRewardView rewardView, MokuBarCustomerView customerView) =>
        (this.view, this.rewardView, this.customerView) = (view, rewardView, customerView);

    public string DrinkOf(int seat) => config.GetRecipeConfigForId(Seated[seat].recipeId)?.recipeImageUrl ?? "";

    public void ShowSeated()
    {
        Seated = customers.GetActiveCustomersConfigForEvent();
        var fruit = inventory.GetCurrentInventoryStorageAsMap();
        activeCustomersToIngredientsMap.Clear();
        for (var seat = 0; seat < config.MAX_CUSTOMERS_TO_SERVE; seat++)
            if (seat < Seated.Count)
                ShowOrder(seat, Seated[seat], fruit);
            else
                view!.DeactivateRecipeItemObjForIndex(seat);
        rewardView!.InitializeRewardSprites([.. Seated.Select(one => rewards.GetRewardVisualEntry(one.rewardId)?.Sprite)]);
        rewardView.InitializeRewardQuantities([.. Seated.Select(one => rewards.GetRewardItem(one.rewardId)?.GetAmount() ?? 0)]);
        customerView!.InitializeCustomerOutfits(Seated);
    }

    /// <summary>All is paid and saved before the show: whoever leaves now finds the next guest on the seat.</summary>
    public void Serve(int seat, Action shown, Action<bool> finished)
    {
        var guest = Seated[seat];
        if (!Wishes.AreFulfilled(activeCustomersToIngredientsMap[seat], inventory.GetCurrentInventoryStorageAsMap())
            || rewards.GetRewardItem(guest.rewardId) == null)
        {
            finished(false);
            return;
        }
        inventory.DeductIngredientsFromInventoryForRecipeIndex(activeCustomersToIngredientsMap, seat);
        analytics.ServeClickAfter(guest.recipeId, guest.rewardId);
        customers.RemoveRewardedCustomerAndReplaceWithNextInQueue(Seated, seat, null);
        rewards.ClaimAndShow(guest.rewardId, shown, () => finished(true));
    }

    private void ShowOrder(int seat, MokuBarCustomerConfig customer, Dictionary<IngredientType, InventoryStorageData>? fruit)
    {
        var ingredients = config.GetIngredientsConfigForRecipe(customer.recipeId);
        activeCustomersToIngredientsMap[seat] = ingredients;
        view!.ShowOrder(seat, DrinkOf(seat), ingredients, fruit);
        if (Wishes.AreFulfilled(ingredients, fruit))
            analytics.ServeReady(customer.recipeId);
    }
}
