/*
 * Fills one row with a club's place, name, progress, boat and chest. SetupClubRank and
 * SetupRewardImg also store the rank, the screen and the box id, which OnClickChest reads later,
 * so both must run before a tap can report the right chest. Reset empties the row and drops the
 * boat, so that the next setup can make another.
 */
using System.Globalization;

/// <summary>A club in the order of a race, with the chest of its place.</summary>
public class ClubRaceClubRankListItemView : Component
{
    [OptionalReference]
    public GameObject? rank1stDecoOther;

    [OptionalReference]
    public GameObject? rank1stDecoPlayer;

    [OptionalReference]
    public GameObject? rankRestDecoPlayer;
    public Image? rewardPic;
    public InfoChestBubbleUICaller? chestInfoBubble;
    public Label? progress;
    public Label? boatName;
    public Label? rankTxt;

    [OptionalReference]
    public Transform? boatLocator;

    /// <summary>
    /// Null while the row has no boat; SetupClubRank makes one only then.
    /// </summary>
    private GameObject? boatModel;
    private string giftboxId = "";
    private string source = "";
    private int rankNum;

    private static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    /// <param name="source">The screen, for analytics.</param>
    public void SetupClubRank(ClubRaceClub club, GameObject? boatPrefab, bool isMyClub, int rank, string source)
    {
        (this.source, rankNum) = (source, rank);
        rankTxt!.Text = Text.Inst.TranslateIfContains($"cr_club_rank_{rank}");
        boatName!.Text = club.clubName;
        progress!.Text = Race.HasCrossedFinishLine(club) ? Text.Inst.TranslateIfContains("cr_crossed_finish_line")
            : Text.Inst.Count("cr_travel_points_earned", Race.BoatTotalTravelPoints(club));
        // Without a Reset in between, a second setup keeps the boat that is there instead of
        // stacking another on it.
        if (boatPrefab.Exists() && !boatModel.Exists())
            boatModel = SceneHelper.ShowInside(boatPrefab, boatLocator!);
        // The player's own boat keeps the colours of its prefab; others are painted by club id.
        if (!isMyClub)
            boatModel.OrNull()?.GetComponent<ClubRaceBoatColours>()?.Paint(club.clubId);
        rank1stDecoPlayer.OrNull()?.SetActive(isMyClub && rank == 1);
        rankRestDecoPlayer.OrNull()?.SetActive(isMyClub && rank != 1);
        rank1stDecoOther.OrNull()?.SetActive(!isMyClub && rank == 1);
    }

    public void SetupRewardImg(string? giftboxId)
    {
        this.giftboxId = giftboxId ?? "";
        // An empty or unknown id finds no box, which leaves the sprite null and hides the picture
        // below.
        rewardPic!.Sprite = new GiftBoxDBCfgWrapper().GetIGiftBoxById(this.giftboxId) is { } box
            ? GiftBoxRewardData.Inst.OrNull()?.GetVisualData(box.GiftBoxType).sprite
            : null;
        rewardPic.GameObject.SetActive(rewardPic.Sprite != null);
    }

    public void Reset()
    {
        progress!.Text = boatName!.Text = "";
        Destroy(boatModel);
        // Forgetting the boat lets the next SetupClubRank make a new one.
        boatModel = null;
    }

    /// <summary>Wired to the chest.</summary>
    public void OnClickChest()
    {
        if (!Race.IsV1_1Enabled())
            return;
        chestInfoBubble!.SetGiftBoxAndShowBubble(giftboxId);
        Services.Of<IClubRaceAnalytics>().ShowChestInfoBubble(Race.GetClubRace()?.eventId ?? "", rankNum, giftboxId, source);
    }
}
