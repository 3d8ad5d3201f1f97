public interface IChainedEventsRewardView : IMonobehaviorView
{
    event Action? OnRewardCollectClickEvent;

    void OnRewardCollectClick();

    void SetChestRewardTitleText(string text1, string text2);

    void SetChestRewardVisualEntries(IRewardVisualCfgEntry?[] visualEntriesForChestRewards);

    void ToggleCollectButtonForReward(bool flag);

    void SetRewardChestCollectedStateForIndex(int index);

    void SetRewardChestMissedStateForIndex(int index);
}

/// <summary>The chests of a chain.</summary>
public class ChainedEventsRewardView : MonobehaviorView, IChainedEventsRewardView
{
    public RewardChestVisual[] chestRewardVisualObjs = [];
    public GameObject? CollectButton;
    public Label? chestRewardOneText;
    public Label? chestRewardTwoText;

    public event Action? OnRewardCollectClickEvent;

    public void OnRewardCollectClick() => OnRewardCollectClickEvent?.Invoke();

    public void SetChestRewardTitleText(string text1, string text2) => (chestRewardOneText!.Text, chestRewardTwoText!.Text) = (text1, text2);

    public void SetChestRewardVisualEntries(IRewardVisualCfgEntry?[] visualEntriesForChestRewards)
    {
        foreach (var (chest, look) in chestRewardVisualObjs.Zip(visualEntriesForChestRewards))
        {
            if (look == null)
                continue;
            chest.chestRewardImage!.Sprite = look.Sprite;
            chest.chestRewardImage.Material = look.GetMaterial(RewardMaterialSetting.Normal);
        }
    }

    public void ToggleCollectButtonForReward(bool flag) => CollectButton!.SetActive(flag);

    public void SetRewardChestCollectedStateForIndex(int index) => chestRewardVisualObjs.ElementAtOrDefault(index)?.chestCollectedObj!.SetActive(true);

    public void SetRewardChestMissedStateForIndex(int index) => chestRewardVisualObjs.ElementAtOrDefault(index)?.chestMissedObj!.SetActive(true);

    protected override void RegisterController()
    {
    }

    public sealed class RewardChestVisual
    {
        public Image? chestRewardImage;
        public GameObject? chestCollectedObj;
        public GameObject? chestMissedObj;
    }
}
