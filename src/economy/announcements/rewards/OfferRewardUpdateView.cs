/// <summary>
/// Picks a layout for the rewards of an offer and hands them over to it. Init on the view registers
/// the controller and raises ViewInited; the controller then turns off all rows, asks the layouts'
/// rules in order and lets the first that accepts the rewards display them. It remembers that
/// layout, so that later changes of material or particles reach only the tiles in use. ClearContent
/// has to empty the rows before the view is filled again, because layouts only add tiles.
/// </summary>
public interface IOfferRewardUpdateView : IMonobehaviorView
{
    void Init(List<IRewardItem> rewards, string announcementId);

    void ClearContent();

    void DisableAllRows();

    void UpdateMaterialSettingOnRewards(RewardMaterialSetting setting);

    void SetAlphaOnRewards(float alpha);

    void UpdateRewardParticles(bool isOn);

    IOfferRewardUpdateOptionView? PickOption(IOfferRewardUpdateViewOptionRule rule);

    List<IOfferRewardUpdateViewOptionRule> GetOptionRules();

    event Action<List<IRewardItem>, string>? ViewInited;

    event Action<RewardMaterialSetting>? UpdateMaterialSettingOnRewardsEvent;

    event Action<bool>? UpdateRewardParticlesEvent;
}

/// <summary>The rewards of one offer, in the first of its layouts that has room for them.</summary>
public class OfferRewardUpdateView : MonobehaviorView, IOfferRewardUpdateView
{
    /// <summary>The rows of all layouts.</summary>
    public GameObject[] AllRows = [];

    /// <summary>
    /// Read once from this same object. The order of the components is the order in which the rules
    /// are tried, so where two layouts fit, the upper one wins.
    /// </summary>
    private OfferRewardUpdateOptionView[]? optionViews;

    public event Action<List<IRewardItem>, string>? ViewInited;

    public event Action<RewardMaterialSetting>? UpdateMaterialSettingOnRewardsEvent;

    public event Action<bool>? UpdateRewardParticlesEvent;

    private OfferRewardUpdateOptionView[] OptionViews => optionViews ??= GetComponents<OfferRewardUpdateOptionView>();

    public void Init(List<IRewardItem> rewards, string announcementId)
    {
        // Without a registered controller nobody would hear ViewInited, and the rows would stay as
        // they are.
        RegisterControllerSafelyOnce();
        ViewInited?.Invoke(rewards, announcementId);
    }

    public void ClearContent()
    {
        // Destroys whatever lies under the rows, tiles or not, so nothing lasting may be placed
        // there.
        foreach (var row in AllRows)
            row.Transform.DestroyChildren();
    }

    public void DisableAllRows() => Array.ForEach(AllRows, static row => row.SetActive(false));

    public void UpdateMaterialSettingOnRewards(RewardMaterialSetting setting) => UpdateMaterialSettingOnRewardsEvent?.Invoke(setting);

    public void SetAlphaOnRewards(float alpha)
    {
        foreach (var row in AllRows)
            row.GetComponent<CanvasGroup>()?.Alpha = alpha;
    }

    public void UpdateRewardParticles(bool isOn) => UpdateRewardParticlesEvent?.Invoke(isOn);

    public List<IOfferRewardUpdateViewOptionRule> GetOptionRules() => [.. OptionViews.Select(static option => option.Rule)];

    public IOfferRewardUpdateOptionView? PickOption(IOfferRewardUpdateViewOptionRule rule)
    {
        // Compares by reference, so the rule must be one of the objects from GetOptionRules;
        // another rule with the same numbers is not found. In that case the error is logged and
        // null returned, which Show bears.
        var option = Array.Find(OptionViews, option => option.Rule == rule);
        if (option == null)
            HOKU.Error("Couldn't find picked rule in view...this can't happen!", HOKU.Topic.DIPS);
        return option;
    }

    protected override void RegisterController() => Locator.Inst.GetRequiredService<IViewManager>().RegisterView(this);
}

public class OfferRewardUpdateController(ICustomLogger logger) : MonobehaviorViewController<IOfferRewardUpdateView>
{
    /// <summary>
    /// Null until a layout has been picked; updates that come before that are dropped.
    /// </summary>
    private IOfferRewardUpdateOptionView? currentOptionView;

    protected override void ViewRegistered()
    {
        _view!.ViewInited += Show;
        _view.UpdateMaterialSettingOnRewardsEvent += UpdateMaterials;
        _view.UpdateRewardParticlesEvent += UpdateParticles;
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewInited -= Show;
        _view.UpdateMaterialSettingOnRewardsEvent -= UpdateMaterials;
        _view.UpdateRewardParticlesEvent -= UpdateParticles;
    }

    private void Show(List<IRewardItem> rewards, string announcementId)
    {
        // Layouts differ in the rows they use, so all are switched off and the chosen one switches
        // on its own. If no rule accepts the rewards, the view stays without visible rows and the
        // error names the announcement.
        _view!.DisableAllRows();
        // The first valid rule wins: for four items without coins, a layout for 1 to 3 is passed
        // over and one for 4 to 6 taken, even if a later one would fit as well.
        var rule = _view.GetOptionRules().Find(rule => rule.ValidateRewards(rewards) == OfferRewardUpdateViewOptionRule.ValidationResult.IsValid);
        if (rule == null)
        {
            logger.ErrorLog($"{announcementId} could not find a valid option for displaying rewards of length {rewards.Count}");
            return;
        }
        currentOptionView = _view.PickOption(rule);
        currentOptionView?.DisplayRewards(rewards);
    }

    private void UpdateMaterials(RewardMaterialSetting setting) => currentOptionView?.UpdateMaterialSettingOnRewards(setting);

    private void UpdateParticles(bool isOn) => currentOptionView?.UpdateRewardParticles(isOn);
}

public sealed partial class ViewManager
{
    /// <summary>
    /// Each view gets a controller of its own, since the controllers keep state: the picked layout
    /// here, the tiles in use below.
    /// </summary>
    [ViewRow(21)]
    private void Bind(IOfferRewardUpdateView view) => new OfferRewardUpdateController(Get<ICustomLogger>()).RegisterView(view);

    [ViewRow(22)]
    private void Bind(IOfferRewardUpdateOptionView view) => new OfferRewardUpdateOptionViewController().RegisterView(view);
}
