using System.Globalization;

public interface ISingleRewardViewController : IMonobehaviorViewController<ISingleRewardView>;

/// <summary>Fills a tile with the reward that its screen names.</summary>
public class SingleRewardViewController(IRewardCfgDB _rewardCfg, IRewardVisualCfg _rewardVisualCfg, IPrizeMatchConfig _prizeMatchCfg,
    IAnimalSanctuaryManager _animalSanctuaryManager, IAnimalSanctuaryCfgDbWrapper _sanctuaryCfgDb, IAnimalSanctuaryUtils _animalSanctuaryUtils, IGameStateMachine _gameStateMachine)
    : MonobehaviorViewController<ISingleRewardView>, ISingleRewardViewController
{
    private const string Prefix = "rw_";

    private IRewardItem? _reward;

    protected override void ViewRegistered()
    {
        _view!.SpriteNeedsUpdate += ShowId;
        _view.RewardSetForView += ShowReward;
        _view.MaterialNeedsUpdate += ShowAgain;
    }

    protected override void ViewDestroyed()
    {
        _view!.SpriteNeedsUpdate -= ShowId;
        _view.RewardSetForView -= ShowReward;
        _view.MaterialNeedsUpdate -= ShowAgain;
        // At the program's end the tables are gone before the tiles.
        if (_reward?.GetRewardType() == RewardType.ANIMAL_SANCTUARY_DECO && _sanctuaryCfgDb.FeatureEnabled())
            _reward.UnloadDecorationIcons(_gameStateMachine, _animalSanctuaryUtils, _animalSanctuaryManager);
    }

    private void ShowReward(IRewardItem? reward, RewardMaterialSetting setting)
    {
        if (reward == null)
            return;
        _reward = reward;
        _view!.ToggleRewardImageVisibility(false);
        _view.ToggleRewardAmountVisibility(false);
        if (_view.GetRewardImage() is { } image)
            _rewardVisualCfg.SetImageSpriteAndMaterialForRewardItem(reward, image, setting, () =>
            {
                if (reward.GetRewardType() == RewardType.ANIMAL_SANCTUARY_DECO)
                    ShowDecoration(reward);
                else
                {
                    _view.ToggleSanctuaryGameObjectsVisibility(false);
                    _view.ToggleRewardAmountVisibility(true);
                }
                _view.ToggleRewardImageVisibility(true);
            });
        _view.SetRewardAmount(AmountOf(reward), setting);
        _view.SetRewardName(reward.GetLocalizedName(), setting);
    }

    private string AmountOf(IRewardItem reward) => reward.GetAmount() < 1 ? ""
        : string.Format(CultureInfo.CurrentCulture, reward.GetRewardType() == RewardType.COIN || !_view!.ShouldUseXForNonCoins() ? "{0:N0}" : "x{0:N0}",
            reward.GetAmount());

    private void ShowId(string rewardId, RewardMaterialSetting setting)
    {
        if (_rewardCfg.IsNormalReward(rewardId))
            ShowReward(_rewardCfg.GetSingleReward(rewardId.Length == 0 || rewardId.StartsWith(Prefix, StringComparison.Ordinal) ? rewardId : Prefix + rewardId),
                setting);
        else if (_rewardCfg.IsPrizeMatchReward(rewardId))
        {
            _view!.DisableNormalRewardObjects();
            _view.EnablePrizeMatchObjects();
            var coin = setting == RewardMaterialSetting.Normal ? "coin" : "coin_dimmed";
            _view.SetPrizeMatchMaxValue(string.Format(CultureInfo.CurrentCulture, "<sprite name={0}>{1:N0}", coin,
                _prizeMatchCfg.GetConfig(rewardId)?.GetMaxCoinValue() ?? 0));
        }
    }

    private void ShowAgain(RewardMaterialSetting setting) => ShowReward(_reward, setting);

    private void ShowDecoration(IRewardItem reward)
    {
        if (!_view.Exists() || _animalSanctuaryUtils.CreateDecoModelFromString(reward.GetSubType()) is not { } decoration)
            return;
        _view.SetSanctuaryHabitatXpText(string.Format(CultureInfo.CurrentCulture, "+{0}", decoration.DecoGainHabitatXp));
        var looks = _sanctuaryCfgDb.DecoRewardIconsConfig;
        if (looks?.GetDecoBackgroundSpriteByRarity(decoration.DecoRarity, _view.ShouldUseCircleDecoCellBackground()) is { } background)
            _view.SetSanctuaryDecoCellBackground(background);
        if (looks?.GetHabitatIconSpriteByHabitatType(decoration.HabitatType) is { } habitat)
            _view.SetSanctuaryHabitatIcon(habitat);
        _view.ToggleSanctuaryGameObjectsVisibility(true);
        _view.ToggleRewardAmountVisibility(false);
        _view.InvokeOnSanctuaryDecoInitFinished();
    }
}

public sealed partial class ViewManager
{
    [ViewRow(20)]
    private void CreateAndRegisterSingleRewardView(ISingleRewardView view) =>
        new SingleRewardViewController(Get<IRewardCfgDB>(), Get<IRewardVisualCfg>(), Get<IPrizeMatchConfig>(), Get<IAnimalSanctuaryManager>(),
            Get<IAnimalSanctuaryCfgDbWrapper>(), Get<IAnimalSanctuaryUtils>(), Get<IGameStateMachine>()).RegisterView(view);
}
