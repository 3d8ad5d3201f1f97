/*
 * Runs the home screen button that stands for the current offers and leads to the shop. Offers
 * come from the bucket of MultipleOffers_MainController, and KindOf sorts them into kinds. The
 * Choose step sets the current kind and its campaign together, and ShouldShow, the face and the
 * countdown all read that pair. When the button starts to show or the offers change,
 * ShowCurrentOffers picks an offer and starts the sequences, which end once the button no longer
 * shows. With faces, a cycle then alternates special and default offers; without them the old
 * button stays.
 */
using System.Collections;
using static ThreeOffersPopupButtonController.OfferButtonTypes;

public interface IThreeOffersPopupButtonController
{
    void SetOfferTypeFromCurrentActiveOffers();
}

/// <summary>
/// Stands for the offers that run now, and leads to the shop, where they lie. Of special kinds and others it shows one by turns, each with its
/// own face and time. The older button has one plain face for all.
/// </summary>
public class ThreeOffersPopupButtonController : OfferHUDButton, IThreeOffersPopupButtonController
{
    public static readonly string SOURCE_KEY = "SpecialOffersHud";

    /// <summary>In the order of the faces.</summary>
    public enum OfferButtonTypes
    {
        Default = 0,
        Bogo = 1,
        WaterFall = 2,
        Drip = 3,
        None = 4,
    }

    /// <summary>
    /// Indexed by the number of the kind, so the order must match OfferButtonTypes. Entry 0 also
    /// serves kinds that have no entry.
    /// </summary>
    public OfferButtonTypeData[] offerButtonObjects = [];
    public GameObject? oldOffersButtonObj;
    public Label? timerTextUI_tmp;

    /// <summary>Shown for a moment when an offer shrinks into the button.</summary>
    public GameObject? coinParticles;
    /// <summary>
    /// How long a face stays before the next turn. The cycle looks only every offersHudCyclePause,
    /// so the change comes at the first look after this time.
    /// </summary>
    public float offersHudCycleDelay = 11.25f;
    public float offersHudCyclePause = 0.1f;
    public float offersTimerUpdatePause = 0.25f;

    private OfferButtonTypes currentOfferType;
    private IDIPSCampaignInstanceData? currOfferTypeCampaignInstance;
    private CoroutineHandle? cycle;
    private CoroutineHandle? timeLeft;

    public static ThreeOffersPopupButtonController? Inst => Sole<ThreeOffersPopupButtonController>.Inst;

    /// <summary>
    /// Empty while there is no offers controller, so the searches find nothing instead of failing.
    /// </summary>
    private static List<DIPSCampaignInstanceData> Bucket => MultipleOffers_MainController.Inst.OrNull()?.GetMultipleOffersBucket ?? [];

    private static bool HasFaces => ShopV3ConfigDB.Inst.CanUseNewOffersHud();

    private static IDipsCampaignDataService Campaigns => Locator.Inst.GetRequiredService<IDipsCampaignDataService>();

    public override bool ShouldShow()
    {
        if (!base.ShouldShow() || MultipleOffers_MainController.Inst.OrNull() is not { } offers
            || offers.GetMultipleOffersBucket_StillEligible_ForShop(ShopMainStore.EStoreType.NORMAL, false).Count == 0)
            return false;
        // Chooses only when no campaign is held, so that asking doesn't disturb the turn of the
        // cycle. If the bucket has nothing to show, the kind ends as None and the button stays
        // away.
        if (currOfferTypeCampaignInstance == null)
            CheckForActiveOfferTypes();
        return currentOfferType != None;
    }

    /// <summary>An offer has come or gone.</summary>
    public void SetOfferTypeFromCurrentActiveOffers()
    {
        // Must come before CheckShow, as ShouldShow relies on the choice already made while a
        // campaign is held.
        ShowCurrentOffers();
        CheckShow();
    }

    /// <summary>Null for none.</summary>
    public string? GetSpecialOfferTypeForAnalytics() =>
        Bucket.Select(static offer => KindOf(offer, isDripOpen: true)).FirstOrDefault(static kind => kind != Default) is var kind and not Default ? $"{kind}" : null;

    public void OnClick() => Locator.Inst.GetRequiredService<IShopV3Manager>().ShowMainShop(SOURCE_KEY);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ThreeOffersPopupButtonController>.Claim(this))
            CheckShow();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ThreeOffersPopupButtonController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // The countdown and the cycle end when the button hides, so they are started anew with
        // each show.
        ShowCurrentOffers();
    }

    /// <summary>
    /// The first match decides, so an offer that is both bogo and waterfall counts as Bogo. None
    /// comes out only for a drip offer with isDripOpen false; with true, an offer always has a
    /// kind.
    /// </summary>
    private static OfferButtonTypes KindOf(IDIPSCampaignInstanceData offer, bool isDripOpen)
    {
        var id = offer.CampaignId;
        return Campaigns.IsBogoOfferWithoutDuration(id, offer) ? Bogo
            : Campaigns.IsWaterfallOffer(id) ? WaterFall
            : !Campaigns.IsDripOffer(id) ? Default
            : isDripOpen ? Drip
            : None;
    }

    private void ShowCurrentOffers()
    {
        oldOffersButtonObj.OrNull()?.SetActive(!HasFaces);
        if (!HasFaces)
        {
            CheckForActiveOfferTypes();
            // Turns all faces off, since the old button stands in for them.
            ShowFace(null);
            UpdateMgr.Inst.StartSequence(ref timeLeft, GameObject, DoShowTimeLeft(timerTextUI_tmp));
            return;
        }
        // Special offers are tried first, and a default one only when there is none.
        if (!CheckAndSetToNonDefaultOfferType())
            CheckAndSetToDefaultOfferType();
        UpdateMgr.Inst.StartSequence(ref cycle, GameObject, DoCycle());
    }

    /// <summary>The last special one wins.</summary>
    private void CheckAndSetOfferType()
    {
        // A drip offer counts as open only while there is no current drip offer; otherwise its
        // kind is None and the search passes it by.
        var isDripOpen = Services.Of<IDripOfferManager>().TryGetCurrentDripOffer() == null;
        Choose(Bucket.FindLast(offer => KindOf(offer, isDripOpen) is Bogo or WaterFall or Drip));
    }

    private void CheckAndSetForDefaultOfferType() => Choose(Bucket.Find(static offer => KindOf(offer, isDripOpen: true) == Default));

    /// <summary>
    /// Sets both fields at once so that kind and campaign belong together. The callers have already
    /// sorted out closed drip offers, so isDripOpen can be true here.
    /// </summary>
    private void Choose(DIPSCampaignInstanceData? offer) =>
        (currentOfferType, currOfferTypeCampaignInstance) = (offer == null ? None : KindOf(offer, isDripOpen: true), offer);

    private void CheckForActiveOfferTypes()
    {
        CheckAndSetOfferType();
        // Searching for a default offer regardless would overwrite the special one just found.
        if (currentOfferType == None)
            CheckAndSetForDefaultOfferType();
    }

    private bool CheckAndSetToNonDefaultOfferType()
    {
        CheckAndSetOfferType();
        return UpdateOfferButtonVisualAndText();
    }

    private bool CheckAndSetToDefaultOfferType()
    {
        CheckAndSetForDefaultOfferType();
        return UpdateOfferButtonVisualAndText();
    }

    private bool UpdateOfferButtonVisualAndText()
    {
        // None has no face, so it must leave before the index is worked out.
        if (currentOfferType == None)
            return false;
        // With four entries Drip, 3, gets its own face; with only two it falls back to entry 0.
        var face = offerButtonObjects[(int)currentOfferType < offerButtonObjects.Length ? (int)currentOfferType : 0];
        ShowFace(face);
        face.offerText!.Text = Text.Inst.TranslateIfContains("offer_deals");
        UpdateMgr.Inst.StartSequence(ref timeLeft, GameObject, DoShowTimeLeft(face.timeLeftText));
        return true;
    }

    private void ShowFace(OfferButtonTypeData? face)
    {
        foreach (var other in offerButtonObjects)
            other.buttonObj!.SetActive(other == face);
    }

    private IEnumerator DoShowTimeLeft(Label? time)
    {
        while (IsShowing())
        {
            // No campaign, or one with no seconds left, gives an empty text, which also hides the
            // pennant below.
            time!.Text = currOfferTypeCampaignInstance?.GetSecondsLeft() is > 0 and var seconds
                ? TimeUtils.GetTimeString(TimeSpan.FromSeconds(seconds)) : "";
            // The pennant is only for offers that end.
            time.Transform.Parent!.GameObject.SetActive(time.Text.Length > 0);
            yield return offersTimerUpdatePause;
        }
    }

    private IEnumerator DoCycle()
    {
        // ShowCurrentOffers has just tried the special offers, so a default one is due next.
        var (isDefaultNext, switched) = (true, Clock.Time);
        while (IsShowing())
        {
            if (Clock.Time > switched + offersHudCycleDelay)
            {
                // If the kind that is due has no offer, the other is tried in the same turn. With
                // special offers only, each turn thus chooses a special one again.
                var hasFace = isDefaultNext ? CheckAndSetToDefaultOfferType() || CheckAndSetToNonDefaultOfferType()
                    : CheckAndSetToNonDefaultOfferType() || CheckAndSetToDefaultOfferType();
                // Nothing is left to show, so the cycle ends; ShowCurrentOffers starts it again.
                if (!hasFace)
                    yield break;
                (isDefaultNext, switched) = (!isDefaultNext, Clock.Time);
            }
            yield return offersHudCyclePause;
        }
    }

    [Serializable]
    public class OfferButtonTypeData
    {
        public GameObject? buttonObj;
        public Label? offerText;
        public Label? timeLeftText;
    }
}
