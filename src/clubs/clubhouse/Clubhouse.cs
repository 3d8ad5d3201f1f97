[NotBuilt]
public partial class ClubhouseUIV2Controller : Component
{
    public static ClubhouseUIV2Controller? Inst { get; protected set; }

    public bool IsShowing => false;

    /// <summary>Opens the list of all clubs in place of a screen, which comes back when the list closes.</summary>
    public static void FindClubs(IClubEntryController from)
    {
    }

    /// <summary>Over the club's home.</summary>
    public static void EnterFromHome()
    {
    }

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
        public Action? waitHideCallback;
        public Action? clubJoinedAndNowHiddingCallback;
    }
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
