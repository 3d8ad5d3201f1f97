[NotBuilt]
public partial class ClubhouseUIV2Controller : Component
{
    public static ClubhouseUIV2Controller? Inst { get; protected set; }

    public bool IsShowing => false;

    public void UpdateOwner(ClubModel? club)
    {
    }

    public void AfterKickMember(ClubMemberModel[]? members)
    {
    }

    public void RefreshPlayerProfile()
    {
    }
}

[NotBuilt]
public partial class ClubInfoUIController : Component
{
    public int m_Rank = -1;
    public ClubModel? m_Club;
    public ClubPerksModel? m_Perk;
    public ShowCfg showCfg = new();

    public static ClubInfoUIController? Inst { get; protected set; }

    public bool IsShowing => false;

    public static void LoadAndCall(Action<ClubInfoUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public CoroutineHandle? WaitShow() => null;

    public class ShowCfg
    {
        public bool isShowJoinBtn;
        public string sortingLayerName = "";
        public int sortingOrder;
        public string source = "";
        public string sub_source = "";
        public bool isShowBgImg;
        public PlayerProfileShowCfg? profileShowCfg;
    }
}

[NotBuilt]
public partial class ClubIconData : DataAsset
{
    public static ClubIconData Inst { get; } = new();

    public Sprite? FindSprite(string? iconId) => null;
}

[NotBuilt]
public static partial class ClubLapsedMemberReturnedController
{
    public static bool IsReturnedLapsedClubMember(ClubModel? curClub, out string? clubId, out string? lapsedMsgId)
    {
        clubId = null;
        lapsedMsgId = null;
        return false;
    }

    public static void ShowDialog(string clubId, string lapsedMsgId, Action<bool>? callback) => callback?.Invoke(false);
}
