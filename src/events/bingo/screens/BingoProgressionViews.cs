/// <summary>
/// Sets up the progress part of an event card for each of the two bingos. The first only names its
/// services and its celebration, while the second adds a row for several cards and an offer to buy
/// more. A successful purchase runs InitializeBingoProgressionView again. Whenever the grid cards
/// of the second bingo are set up, bought cards are first brought level with the player's earlier
/// stamps.
/// </summary>
public class BingoProgressionView : BaseBingoProgressionView
{
    protected override IBaseBingoProgressionController Progression => Services.Of<IBingoProgressionController>();

    protected override IBaseBingoEventManager Manager => Services.Of<IBingoEventManager>();

    protected override void CelebrateBingo() => Services.Of<ICelebrationAccoladesSpawner>().TryShowLevelCompleteAccolade();
}

/// <summary>Several cards, and as many again for whoever buys them.</summary>
public class BingoV2ProgressionView : BaseBingoProgressionView
{
    private const float SmallCards = 0.7f;
    private const int MostLargeCards = 2;

    /// <summary>Holds the cards side by side.</summary>
    public Transform? row;
    public BingoV2PurchaseView? _bingoV2PurchaseView;

    protected override IBaseBingoProgressionController Progression => V2;

    protected override IBaseBingoEventManager Manager => Services.Of<IBingoV2EventManager>();

    private static IBingoV2ProgressionController V2 => Services.Of<IBingoV2ProgressionController>();

    public override void InitializeBingoProgressionView()
    {
        base.InitializeBingoProgressionView();
        _bingoV2PurchaseView!.Initialize();
    }

    public override void InitializeExpiredView()
    {
        base.InitializeExpiredView();
        _bingoV2PurchaseView!.Hide();
    }

    public override void InitializeBingoGridCard()
    {
        // Two cards keep their full size; from three on the row shrinks to 0.7 and the boards play
        // their other animation.
        var isCrowded = Manager.GetNumBingoCards() > MostLargeCards;
        row!.LocalScale = Vector3.one * (isCrowded ? SmallCards : 1);
        // Has to come before the base call, so that the cards are set up with the stamps and meter
        // points dealt here.
        DealBoughtCards();
        base.InitializeBingoGridCard();
        foreach (var board in row.Children)
            AnimatorHelper.PlayAnimation(board.GetComponent<Animator>(), isCrowded ? "many" : "few");
    }

    protected override void OnCreated() => _bingoV2PurchaseView!.OnPurchaseSuccess += InitializeBingoProgressionView;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The purchase view may be destroyed before this one, so it is checked before its event is
        // touched.
        if (_bingoV2PurchaseView.Exists())
            _bingoV2PurchaseView.OnPurchaseSuccess -= InitializeBingoProgressionView;
    }

    /// <summary>What the player has stamped so far counts on bought cards, too. Values that they lack become points and stamps of their meters.</summary>
    private static void DealBoughtCards()
    {
        var manager = Services.Of<IBingoV2EventManager>();
        if (!manager.ShouldAwardAddtionalBingoBoardFreeRetroactiveDaubs() || manager.CurrentConfig is not IBingoV2EventHubConfig config)
            return;
        var cards = new BingoV2GridCardController(V2, manager);
        var stamped = V2.GetNonPurchasedBingoBoardDaubedValues();
        var sync = BingoV2SyncDataService.Inst;
        for (var card = 0; card < manager.GetNumBingoCards(); card++)
        {
            // The load runs for the first cards, too, before they are skipped. With NumCards 2 and
            // four cards in all, indexes 2 and 3 are dealt.
            var cells = cards.LoadBingoCellListFromSyncDataIfAvailable(card);
            if (card < config.NumCards)
                continue;
            // Cells that are stamped already are left out, so they don't count as new matches.
            var matches = cells.FindAll(cell => !cell.IsDaubed() && stamped.Contains(cell.GetColorFaceKey()));
            matches.ForEach(static cell => cell.bingoCellDaubStatus = BingoCellDaubStatus.Daubed);
            // Saved before the free stamps, because those calls get only the card's index and not
            // this list.
            V2.TrySaveExistingBingoV2CellSyncDataByCardIndex(cells, card);
            // With 9 stamped values, 3 of them matched, and 4 points to a stamp, the 6 others give
            // 1 stamp and leave 2 points. Math.Max keeps a setting of 0 from dividing by zero.
            var (stamps, points) = Math.DivRem(stamped.Count - matches.Count, Math.Max(config.NumFreeStamps, 1));
            sync.SaveFreeDaubMeterPointsByIndex(points, card);
            for (; stamps > 0; stamps--)
                V2.DaubMostFilledBingoSpotByCardIndex(card, false);
        }
        // Set and flushed once, after the loop has been through the cards.
        sync.AdditionalBingoBoardRetroactiveDaubsApplied = true;
        sync.Flush();
    }
}
