/// <summary>
/// Lays out a list of rewards as tiles in rows, with coins in a header row of their own. The view
/// holds the rows and templates and creates tiles; its controller decides how many are needed, in
/// what order, and which reward goes to which. A call to DisplayRewards registers the controller if
/// need be and raises an event, on which the controller asks the view for tiles, fills them and
/// keeps them. Later changes of material or particles take the same way through events and reach
/// the tiles kept last.
/// </summary>
public interface IOfferRewardUpdateOptionView : IMonobehaviorView
{
    void DisplayRewards(List<IRewardItem> rewardItems);

    void SetRowObjectsVisible();

    void UpdateMaterialSettingOnRewards(RewardMaterialSetting setting);

    void UpdateRewardParticles(bool isOn);

    bool DisplayCoinsBeforeItems { get; }

    bool IgnoreSortItems { get; }

    List<ISingleRewardView> CreateRewardViews(int count, bool isCoins, bool useHeaderRow);

    event Action<List<IRewardItem>>? DisplayRewardsEvent;

    event Action<RewardMaterialSetting>? UpdateRewardMaterialsEvent;

    event Action<bool>? UpdateRewardParticlesEvent;
}

/// <summary>One layout for the rewards of an offer.</summary>
public class OfferRewardUpdateOptionView : MonobehaviorView, IOfferRewardUpdateOptionView
{
    public OfferRewardUpdateViewOptionRule Rule = new();
    public GameObject[] Rows = [];
    public GameObject? ItemTemplate;

    /// <summary>Filled by turns. Without any, no tile gets its reward.</summary>
    public GameObject[] ItemRows = [];

    [OptionalReference]
    public GameObject? CoinTemplate;

    [OptionalReference]
    public GameObject? HeaderRow;
    public bool DisplayCoinsBeforeItems;
    public bool IgnoreSortItems;

    public event Action<List<IRewardItem>>? DisplayRewardsEvent;

    public event Action<RewardMaterialSetting>? UpdateRewardMaterialsEvent;

    public event Action<bool>? UpdateRewardParticlesEvent;

    /// <summary>
    /// A public field cannot fulfil an interface property, so the value set on the component is
    /// passed on explicitly, here and below.
    /// </summary>
    bool IOfferRewardUpdateOptionView.DisplayCoinsBeforeItems => DisplayCoinsBeforeItems;

    bool IOfferRewardUpdateOptionView.IgnoreSortItems => IgnoreSortItems;

    public void DisplayRewards(List<IRewardItem> rewardItems)
    {
        // The controller subscribes when it is registered; raised before that, the event would
        // find no listener and the rewards would be lost.
        RegisterControllerSafelyOnce();
        DisplayRewardsEvent?.Invoke(rewardItems);
    }

    public void SetRowObjectsVisible() => Array.ForEach(Rows, static row => row.SetActive(true));

    public void UpdateMaterialSettingOnRewards(RewardMaterialSetting setting) => UpdateRewardMaterialsEvent?.Invoke(setting);

    public void UpdateRewardParticles(bool isOn) => UpdateRewardParticlesEvent?.Invoke(isOn);

    /// <summary>The tiles of the last row come first.</summary>
    public List<ISingleRewardView> CreateRewardViews(int count, bool isCoins, bool useHeaderRow)
    {
        // One list for each item row, so that the tiles can be returned row by row though they are
        // created by turns.
        var views = ItemRows.Select(static _ => new List<ISingleRewardView>()).ToList();
        for (; count > 0; count--)
        {
            var row = useHeaderRow ? HeaderRow! : NextRow();
            var tile = Instantiate((isCoins ? CoinTemplate : ItemTemplate)!, row.Transform);
            // A tile without the component stays in its row but is not returned. The caller then
            // has fewer views than rewards, and the last rewards in order are not shown.
            if (tile.GetComponent<SingleRewardView>() is not { } view)
                HOKU.Error("Missing SingleRewardView for ", HOKU.Topic.DIPS, tile.Name);
            else if (views.Count > 0)
                views[Math.Max(0, Array.IndexOf(ItemRows, row))].Add(view);
        }
        // With rows A and B and three tiles, A gets the first and third and B the second.
        // Reversed, the result is B's tile and then A's two, so the first reward in order lands in
        // B.
        views.Reverse();
        return [.. views.SelectMany(static row => row)];
    }

    protected override void RegisterController() => Locator.Inst.GetRequiredService<IViewManager>().RegisterView(this);

    private GameObject NextRow()
    {
        // Looks from the last row up for one with fewer children than the row before it, and takes
        // the first row if there is none. Three empty rows are thus filled 0, 1, 2 and then 0
        // again. Whatever else lies under a row counts as a tile.
        for (var i = ItemRows.Length - 1; i > 0; i--)
            if (ItemRows[i].Transform.ChildCount < ItemRows[i - 1].Transform.ChildCount)
                return ItemRows[i];
        return ItemRows[0];
    }
}

public class OfferRewardUpdateOptionViewController : MonobehaviorViewController<IOfferRewardUpdateOptionView>
{
    /// <summary>
    /// The tiles of the latest display, coins first. Changes of material and particles go to these;
    /// before the first display the list is empty and they do nothing.
    /// </summary>
    private List<ISingleRewardView> rewardViews = [];

    protected override void ViewRegistered()
    {
        _view!.DisplayRewardsEvent += DisplayRewards;
        _view.UpdateRewardMaterialsEvent += UpdateMaterials;
        _view.UpdateRewardParticlesEvent += UpdateParticles;
    }

    protected override void ViewDestroyed()
    {
        _view!.DisplayRewardsEvent -= DisplayRewards;
        _view.UpdateRewardMaterialsEvent -= UpdateMaterials;
        _view.UpdateRewardParticlesEvent -= UpdateParticles;
    }

    private void DisplayRewards(List<IRewardItem> rewards)
    {
        // OfferRewardUpdateController has switched off the rows of all layouts before, so this one
        // has to switch its own back on.
        _view!.SetRowObjectsVisible();
        if (rewards.Find(static reward => reward.GetRewardType() == RewardType.COIN) is not { } coins)
        {
            Assign(rewardViews = _view.CreateRewardViews(rewards.Count, false, false), rewards);
            return;
        }
        // Taken out so that coins get the header tile and no item tile: coins and three cards make
        // one header tile and three item tiles.
        rewards.Remove(coins);
        List<ISingleRewardView> header, items;
        // A new tile goes behind its siblings. If the header row is also an item row, the order of
        // these calls decides whether coins stand before or after the items, and NextRow counts
        // the coin tile too.
        if (_view.DisplayCoinsBeforeItems)
        {
            header = _view.CreateRewardViews(1, true, true);
            items = _view.CreateRewardViews(rewards.Count, false, false);
        }
        else
        {
            items = _view.CreateRewardViews(rewards.Count, false, false);
            header = _view.CreateRewardViews(1, true, true);
        }
        Assign(header, [coins]);
        Assign(items, rewards);
        rewardViews = [.. header, .. items];
    }

    /// <summary>Rare cards first.</summary>
    private void Assign(List<ISingleRewardView> views, List<IRewardItem> rewards)
    {
        // OrderBy keeps the order of equals and leaves the given list alone: another reward, a
        // wild and a volcano card come out as card, wild, other.
        var sorted = _view!.IgnoreSortItems ? rewards : [.. rewards.OrderBy(static reward => reward.GetRewardType() switch
        {
            RewardType.VOLCANO_CARD => 0,
            RewardType.WILD => 1,
            _ => 2,
        })];
        // Zip stops at the shorter side, so a missing tile leaves a reward out and does not throw.
        foreach (var (view, reward) in views.Zip(sorted))
            view.SetReward(reward, RewardMaterialSetting.Normal);
    }

    private void UpdateMaterials(RewardMaterialSetting setting) => rewardViews.ForEach(view => view.UpdateMaterial(setting));

    private void UpdateParticles(bool isOn) => rewardViews.ForEach(view => view.UpdateParticles(isOn));
}
