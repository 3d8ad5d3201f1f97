/// <summary>One shelf with its goods.</summary>
public class ShopV3SectionInstance : Component
{
    /// <summary>
    /// Offers and the gift all carry this id, so it doesn't tell one such shelf from another.
    /// </summary>
    public const string DIPS = "DIPS";
    private const string Bundles = "bundle";

    private static readonly Vector3 SingleOfferScale = new(0.9f, 0.9f, 1);

    public int freeOfferPreferredWidth = 210;

    /// <summary>
    /// Only the tiles that were filled are listed; hidden places at the end of a row are not.
    /// </summary>
    public readonly List<ShopV3PackageInstance> packageInstances = [];
    public readonly List<ShopV3BundleInstance> bundleInstances = [];

    [NotStored]
    public string sectionId = "";

    [NotStored]
    public string sectionCategory = "";

    private FreeOffersController? freeOffersController;

    /// <summary>
    /// Also called to restock a shelf that is in use. Old tiles and both lists are therefore
    /// cleared first, or goods would appear twice and animations would run on destroyed tiles.
    /// </summary>
    public void InitalizeShopPacksOrBundles(ShopSection section, List<ShopItem> shopItems, Transform parentSection, GameObject twoPackPrefab,
        GameObject bundlePrefab)
    {
        (sectionId, sectionCategory) = (section.section_id, section.section_category);
        parentSection.DestroyChildren();
        packageInstances.Clear();
        bundleInstances.Clear();
        // The category alone decides the layout: bundles stand singly, everything else goes into
        // rows of packs.
        if (section.section_category == Bundles)
            foreach (var item in shopItems)
            {
                var bundle = Instantiate(bundlePrefab, parentSection).GetComponentInChildren<ShopV3BundleInstance>(true)!;
                bundle.InitializeBundle(item, section);
                bundleInstances.Add(bundle);
            }
        else
            FillPacks(section, shopItems, parentSection, twoPackPrefab);
    }

    /// <summary>
    /// Puts one campaign offer on the shelf. sectionCategory stays empty, so ScrollTo can't find
    /// such a shelf by category.
    /// </summary>
    public void InitializeAnnouncementOffer(DIPSCampaignInstanceData campaignInst, GameObject offerPrefab, Transform parent, bool isSingleOffer)
    {
        var offer = Instantiate(offerPrefab, parent).GetComponent<MultipleOffers_AnnouncementInstanceCtrl>();
        var announcementId = campaignInst.GetCampaignData()?.popupId ?? "";
        // Any failure leaves sectionId empty, but the shelf itself remains, and the caller has
        // already given it a number.
        if (offer == null || announcementId == "" || !offer.InitializeAnnouncementOffer(announcementId, campaignInst, "ShopV3", true))
        {
            HOKU.Error("ShopV3SectionInstance => InitializeAnnouncementOffer => could not initialize dips offer", HOKU.Topic.SHOP_V3);
            return;
        }
        sectionId = DIPS;
        if (isSingleOffer)
            offer.currentPanel!.Transform.LocalScale = SingleOfferScale;
        // The shelf's layout goes by the offer's own element, so the width of the panel inside is
        // copied to it.
        if (offer.currentPanel!.GetComponent<LayoutElement>() is { } panel)
            offer.GetComponent<LayoutElement>()?.PreferredWidth = panel.PreferredWidth;
    }

    /// <summary>
    /// The shelf takes a fixed width here, whereas an announcement brings the width of its panel.
    /// </summary>
    public void InitializeFreeOffer(Transform parent, GameObject freeOfferPrefab, IShopV3FreeOfferService shopV3FreeOfferService)
    {
        sectionId = DIPS;
        GetComponent<LayoutElement>()?.PreferredWidth = freeOfferPreferredWidth;
        var view = Instantiate(freeOfferPrefab, parent).GetComponentInChildren<FreeOffersView>(true)!;
        freeOffersController = new FreeOffersController(view, DIPS, shopV3FreeOfferService, Services.Of<IShopV3Manager>(), UpdateMgr.Inst,
            Services.Of<IShopBehaviorController>());
        freeOffersController.Show();
    }

    /// <summary>
    /// Does nothing on shelves of bundles, offers or the gift, as their list of packs is empty.
    /// </summary>
    public void CheckAndPlayStrikeOutAnimsForPackages() => packageInstances.ForEach(static pack => pack.CheckAndPlayStrikeoOutAnims());

    /// <summary>An odd last item leaves an empty place.</summary>
    private void FillPacks(ShopSection section, List<ShopItem> shopItems, Transform parentSection, GameObject twoPackPrefab)
    {
        // Items leave the queue in their given order, row by row. Five items with two packs to a
        // row make three rows, and the last pack stays empty.
        var rest = new Queue<ShopItem>(shopItems);
        while (rest.Count > 0)
        {
            var row = Instantiate(twoPackPrefab, parentSection);
            var packs = row.GetComponentsInChildren<ShopV3PackageInstance>(true);
            // A row without packs would take nothing from the queue and the loop would never end,
            // so the useless row is removed and filling stops.
            if (packs.Length == 0)
            {
                HOKU.Error(" ShopV3SectionInstance => InitializeShopProductAsPackageOrBundle => NO ShopV3PackageInstance script found ", HOKU.Topic.SHOP_V3);
                Destroy(row);
                return;
            }
            // For a pack without an item only its first child is switched off. The pack itself
            // stays active and so keeps its place in the row.
            foreach (var pack in packs)
                if (rest.TryDequeue(out var item))
                {
                    pack.InitializePackage(item, section);
                    packageInstances.Add(pack);
                }
                else
                    pack.Transform.GetChild(0).GameObject.SetActive(false);
        }
    }
}
