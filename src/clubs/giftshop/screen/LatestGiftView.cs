using System.Globalization;

/// <summary>The last gift to the club: who gave it, the faces of those who thanked for it, and the player's own thanks.</summary>
public class LatestGiftView : Component
{
    private const string Source = "gift_shop";

    public GameObject? content;

    /// <summary>Instead of it, while nobody has given anything.</summary>
    public GameObject? nobody;
    public UserPortraitUIController? giver;
    public Label? words;
    public MemberFaces? thankers;
    public Label? thanksCount;
    public BetterButton? thankButton;

    private ClubGiftThanksModel? gift;

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    private static string Me => PlayerData.GetPlayerData().userId ?? "";

    public void Refresh()
    {
        Show(null);
        if (Clubs.GetMyCachedClubIdWithoutNetworkCall() is { } club)
            Clubs.GetClubThanks(club, (gifts, error) =>
            {
                if (!this.Exists())
                    return;
                Show(Latest(gifts ?? []));
                nobody!.SetActive(gift == null && error == null);
            });
    }

    /// <summary>Wired to the button. The heart shows at once, and goes again if the server hasn't heard it.</summary>
    public void OnClickThank()
    {
        if (gift is not { } thanked)
            return;
        thankButton!.Interactable = false;
        Services.Of<IClubGiftShopAnalytics>().SendThankSendEvent(thanked.iapId, thanked.userId, thanked.id, false);
        Clubs.GiveThanks(thanked.id, true, false, Source, error =>
        {
            if (error != null)
                Services.Of<IGenericDialogManager>().Alert(error.alertTitle, error.alertMessage);
            if (this.Exists())
                Refresh();
        });
    }

    /// <summary>Who has given something himself wants to see how it was liked.</summary>
    private static ClubGiftThanksModel? Latest(ClubGiftThanksModel[] gifts) =>
        gifts.LastOrDefault(static one => one.IsEligibleToThank(Me)) ?? gifts.LastOrDefault(static one => one.userId == Me) ?? gifts.LastOrDefault();

    private void Show(ClubGiftThanksModel? latest)
    {
        gift = latest;
        content!.SetActive(gift != null);
        if (gift == null)
            return;
        var thanks = gift.alreadyThankUserIds ?? [];
        var name = Text.Inst.TranslateIfContains(GiftShopDBCfg.Inst?.GetBundleCfgWithoutCheckingCohort(gift.iapId)?.title ?? "");
        giver!.SetPortraitByTuid(gift.userId);
        words!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(gift.userId == Me ? "giftshop_you_gave" : "giftshop_gave"), gift.userName, name);
        thankers!.Show(thanks);
        thanksCount!.Text = $"{thanks.Length}";
        thankButton!.GameObject.SetActive(gift.IsEligibleToThank(Me));
        thankButton.Interactable = true;
    }
}
