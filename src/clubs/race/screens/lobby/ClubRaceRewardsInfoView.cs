/*
 * Shows what a club can win by its number of participants: the tiers, the chests of the current
 * tier and how many members the next one needs. Opening the view makes its controller fill it
 * twice, first from the race already known and again once the server has answered. Tiers and
 * chests are small views of their own, and each chest keeps what it needs to answer a tap. The
 * setters must therefore bear being called repeatedly.
 */
using System.Globalization;

public interface IClubRaceRewardsInfoView
{
    void SetQualifiedMemberCount(int count);

    void SetNextTierMemberCount(int count);

    void CreateTiers(List<ClubRaceRewardTierConfig>? tierConfigs);

    void CreateChests(List<KeyValuePair<string, GiftBoxRewardVisualData>> giftboxes);

    void SetBgImage(int tier);
}

/// <summary>What a club can win: the more come along, the better the chests of all places.</summary>
public class ClubRaceRewardsInfoView : Component, IClubRaceRewardsInfoView
{
    public Animator? animator;

    /// <summary>The lowest tier first.</summary>
    public Color[] tierColors = [];
    public Image? bgImage;
    public Transform? tiersRoot;
    public GameObject? tierPrefab;
    public Label? qualifiedMemberCount;
    public Label? nextTierMemberCount;

    /// <summary>The first place first.</summary>
    public ClubRaceRewardsChestListItemView[] chests = [];

    private ClubRaceRewardsInfoController controller = null!;
    /// <summary>
    /// Made on the first Show and used again by later ones, so it is null if the view was never
    /// opened.
    /// </summary>
    private BackButtonGuard? backButton;

    /// <summary>
    /// From here on the back button closes this view, until Close stops the listening.
    /// </summary>
    public void Show()
    {
        (backButton ??= new BackButtonGuard(Services.Of<IHardwareEventUtils>(), nameof(ClubRaceRewardsInfoView))).Listen(Close);
        AnimatorHelper.PlayAnimation(animator, "Show", waitToEnableAnimator: true);
        controller.Show();
    }

    /// <summary>Wired to the close button.</summary>
    public void Close()
    {
        backButton?.StopListening();
        // ResetView calls this even when nothing is open, so the hiding animation plays only if
        // the view is showing or idle.
        if (AnimatorHelper.IsAnimationStatePlaying(animator, "Idle") || AnimatorHelper.IsAnimationStatePlaying(animator, "Show"))
            AnimatorHelper.PlayAnimation(animator, "Hide");
    }

    public void ResetView()
    {
        Close();
        // A chest's bubble is separate from this view and would otherwise stay on the screen.
        InfoBubbleUIController.Inst.OrNull()?.QuickDismiss();
    }

    public void SetQualifiedMemberCount(int count) => qualifiedMemberCount!.Text = $"{count}";

    public void SetNextTierMemberCount(int count)
    {
        nextTierMemberCount!.Text = string.Format(CultureInfo.InvariantCulture, Text.Inst.TranslateIfContains("cr_members_to_next_tier"), count);
        // Zero or less means that no more members are needed or that there is no next tier, so the
        // text is hidden.
        nextTierMemberCount.GameObject.SetActive(count > 0);
    }

    public void CreateTiers(List<ClubRaceRewardTierConfig>? tierConfigs)
    {
        // The second fill after the server's answer would otherwise add the same tiers again.
        tiersRoot.DestroyChildren();
        foreach (var one in tierConfigs ?? [])
            Instantiate(tierPrefab!, tiersRoot!).GetComponent<ClubRaceRewardsTierListItemView>()!
                .Setup(Services.Of<IClubRace_CfgDB_Wrapper>().GetTierSprite(one.tier - 1), one);
    }

    public void CreateChests(List<KeyValuePair<string, GiftBoxRewardVisualData>> giftboxes)
    {
        // Boxes beyond the number of chest slots are left out, which keeps the index within the
        // array.
        foreach (var (place, (box, look)) in giftboxes.Take(chests.Length).Index())
            chests[place].Setup(place, box, look, nameof(ClubRaceRewardsInfoView));
    }

    /// <summary>
    /// Tier 1 takes the first colour. A tier of 0, or one above the number of colours, falls back
    /// to white.
    /// </summary>
    public void SetBgImage(int tier) => bgImage!.Color = tier >= 1 && tier <= tierColors.Length ? tierColors[tier - 1] : Color.white;

    /// <summary>
    /// The guard exists only if the view was opened, hence the null check.
    /// </summary>
    protected override void OnDestroyed() => backButton?.Release();

    protected override void OnCreated() => controller = Services.Make<ClubRaceRewardsInfoController>(this, new GiftBoxDBCfgWrapper());
}

/// <summary>
/// Works out the numbers and chests for the view from the race, the box config and the club's tier.
/// It keeps no state of its own, so each update reads everything anew.
/// </summary>
public sealed class ClubRaceRewardsInfoController(IClubRaceRewardsInfoView view, IClubRaceSolitaireGameUIManager race, IGiftBoxDBCfg giftBoxes,
    IClubRaceAnalytics analytics)
{
    /// <summary>First what is known, then what the server says.</summary>
    public void Show()
    {
        UpdateView(race.GetClubRace());
        race.LoadExistingRace(success =>
        {
            // The view may have been destroyed while the server was answering. On failure, what is
            // already shown stays.
            if (success && view.Exists())
                UpdateView(race.GetClubRace());
        });
    }

    private void UpdateView(ClubRace? current)
    {
        var tier = race.GetClubRewardTier();
        view.SetBgImage(tier);
        var qualified = race.GetAllMembers().Count;
        // If the next tier asks for 10 and 7 have qualified, 3 are missing. Without a next tier
        // the result is 0 - 7 = -7, which the view hides.
        var missing = (race.GetRewardTierConfig(tier + 1)?.minParticipants ?? 0) - qualified;
        view.SetQualifiedMemberCount(qualified);
        view.CreateTiers(current?.rewardConfigs);
        view.SetNextTierMemberCount(missing);
        // The report needs the event's id and state, so it is left out while no race is known.
        if (current != null)
            analytics.ShowRewardsInfo(current.eventId, qualified, missing, tier, $"{current.state}");
        // Sorting the rewards decides which chest stands for which place. Boxes missing from the
        // config are skipped, and a tier without config gives an empty list.
        view.CreateChests([.. from one in (race.GetRewardTierConfig(tier)?.rewards ?? []).Order()
            let box = giftBoxes.GetIGiftBoxById(one.giftBoxId)
            where box != null
            select KeyValuePair.Create(one.giftBoxId, GiftBoxRewardData.Inst!.GetVisualData(box.GiftBoxType))]);
    }
}

/// <summary>One tier of rewards. The club's own one glows.</summary>
public class ClubRaceRewardsTierListItemView : Component
{
    public Image? image;
    [OptionalReference]
    public Material? normalMat;
    public Material? dimmedMat;
    public Animator? animator;

    public void Setup(Sprite? sprite, ClubRaceRewardTierConfig tierConfig)
    {
        // True only for the club's present tier, not for those below it: in tier 2, tier 1 is
        // dimmed like tier 3.
        var isReached = tierConfig.tier == Services.Of<IClubRaceSolitaireGameUIManager>().GetClubRewardTier();
        image!.Sprite = sprite;
        image.Material = isReached ? normalMat : dimmedMat;
        // The animation follows the same choice as the material, so both have to change together.
        AnimatorHelper.PlayAnimation(animator, isReached ? "pulse_active" : "pulse_inactive", waitToEnableAnimator: true);
    }
}

/// <summary>The chest of a place; a tap tells what it may hold.</summary>
public class ClubRaceRewardsChestListItemView : Component
{
    public Image? image;
    public InfoChestBubbleUICaller? chestInfoBubble;
    public Label? rank;

    private string giftboxId = "";
    private string source = "";
    private int rankNum;

    /// <summary>
    /// Index counts from zero, so index 0 is shown and reported as rank 1. The box id and the
    /// source are kept for OnClickChest.
    /// </summary>
    public void Setup(int index, string giftboxId, GiftBoxRewardVisualData visual, string source)
    {
        (this.giftboxId, this.source, rankNum) = (giftboxId, source, index + 1);
        image!.Sprite = visual.sprite;
        rank!.Text = Text.Inst.TranslateIfContains($"cr_club_rank_{rankNum}");
    }

    /// <summary>Wired to the chest.</summary>
    public void OnClickChest()
    {
        chestInfoBubble!.SetGiftBoxAndShowBubble(giftboxId);
        // With no race known, the tap is still reported, with an empty event id.
        Services.Of<IClubRaceAnalytics>().ShowChestInfoBubble(Services.Of<IClubRaceSolitaireGameUIManager>().GetClubRace()?.eventId ?? "", rankNum, giftboxId, source);
    }
}
