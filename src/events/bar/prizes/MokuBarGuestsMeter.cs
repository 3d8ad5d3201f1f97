/// <summary>How many guests have had their drink, and what waits after the last.</summary>
public class MokuBarGuestsMeter : Component
{
    public ProgressMeterController? meter;
    public Image? finalRewardImg;

    public void Show()
    {
        var served = Services.Of<IMokuBarCustomerSyncService>().GetRewardedCustomers()?.Count ?? 0;
        meter!.SetProgressAndText(served, Services.Of<IMokuBarConfigWrapper>().GetTotalCustomersForActiveEvent());
        if (Services.Of<MokuBarRewards>().GetRewardVisualEntryForFinalReward() is { } visual)
            (finalRewardImg!.Sprite, finalRewardImg.Material) = (visual.Sprite, visual.GetMaterial(RewardMaterialSetting.Normal));
    }
}
