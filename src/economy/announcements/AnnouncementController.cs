[NotBuilt]
public partial class AnnouncementController : Component
{
    public static AnnouncementController? Inst { get; protected set; }

    public bool isClickedExit { get; protected set; }

    public bool IsShowing() => false;

    public bool ShowAnnouncementById(string id, DIPSCampaignInstanceData? dipsCampaign = null, bool showErrorPopupOnTimeout = false,
        Action<bool, AnnouncementCfg?>? callback = null, DIPSTriggerType triggerType = DIPSTriggerType.NONE)
    {
        callback?.Invoke(false, null);
        return false;
    }
}

[NotBuilt]
public static partial class AnnouncementPreloader
{
    public static void StaticCleanup()
    {
    }
}
