/*
 * Photographs the moku cards as they act, the mini mokus hidden under the cards of an event level,
 * and the levels that first have mokus on the table. Cards are moved and cleared through the game
 * object itself instead of by taps, so the tours don't depend on which cards were dealt. All of
 * them wait for RoadPlayer.CanPlay before touching the table, because an acting card blocks it for
 * a while. Points supplies the scoring that the mini mokus need.
 */
using static Card;

namespace Tests.Road;

/// <summary>The cards that help, and the mini mokus of the seasonal events.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(2560, 1080, "de")]
    public void MokuCards(int width, int height, string language)
    {
        using var album = OpenAlbum("mokus", width, height, language);
        using var player = VisitIsland(album, 5);
        player.ChooseLevel();
        player.BeginLevel();
        player.HearLessonsOut();
        foreach (var type in new[]
                 {
                     CardType.MokuRed, CardType.MokuBlack, CardType.MokuGolden, CardType.MokuBlossom, CardType.MokuPlus5, CardType.MokuCoins,
                     CardType.MokuFire, CardType.MokuVolcano,
                 })
        {
            player.StepUntil("the table takes a card", static () => RoadPlayer.CanPlay);
            player.Step(30);
            album.Photograph($"before {type}");
            var game = Lorvane.Inst!;
            // From here the moku takes the place of the next stock card. It gets that card's
            // position while the card still lies there, the old card leaves the stock and is
            // hidden, and the moku goes on top, so that the flip turns up the moku.
            var card = game.PullMokuCardFromMokuDeckForMoreCards(type)!;
            var next = game.StockCards().NextStockCard()!;
            card.TagAsStockOrWaste();
            card.SetVisible(true);
            card.root.LocalPosition = next.root.LocalPosition;
            game.StockCards().RemoveCard(next);
            next.SetVisible(false);
            game.StockCards().AddCardToTop(card);
            game.FlipNextStockCard(false, true);
            // Pictures at 50, 110, 150 and 180 frames after the flip.
            foreach (var frames in new[] { 50, 60, 40, 30 })
            {
                player.Step(frames);
                album.Photograph($"{type}");
            }
        }
        player.AssertContent();
    }

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(2560, 1080, "de")]
    public void MiniMokus(int width, int height, string language)
    {
        using var album = OpenAlbum("mini mokus", width, height, language);
        using var player = VisitIsland(album, 3);
        // The playfield is loaded directly as a seasonal event game, without an event being
        // reached on the map.
        LorvaneLoadPlayfield.Inst!.LoadPlayfield(LorvaneGlobals.Inst!.playfieldDataDB!.MainTrackPlayfields[30],
            LorvaneActiveGameInfo.LorvaneGameType.SeasonalEvent, "", 4, 20);
        player.StepUntil("the table takes a card", static () => RoadPlayer.CanPlay);
        Services.Of<IInGameSeasonalEventScoreController>().StartScoring(new Points(), 4, 4);
        player.Step(60);
        album.Photograph("the table");
        var game = Lorvane.Inst!;
        // Rounds 0, 1 and 3 find their mini moku; round 2 lets its one get lost. Taking index 0
        // each time relies on the finished ones having left the list.
        for (var i = 0; i < 4 && game.myMiniMokuCards.Count > 0; i++)
        {
            var hidden = game.myMiniMokuCards[0];
            // Digs the mini moku out by clearing the uppermost card above it until nothing covers
            // it.
            while (hidden.cardsCoveringThisCard.Count > 0)
            {
                player.StepUntil("the table takes a card", static () => RoadPlayer.CanPlay);
                game.CheckCardClearable(TopOf(hidden), true, true, false);
                player.Step(20);
            }
            // The slice gives the first round only the 20 frames and the later ones all three
            // waits. Those come to 920 frames, about 15 seconds at 60 a second, less than the 20
            // of CardCountdownSeconds.
            foreach (var frames in new[] { 20, 400, 500 }[..(i == 0 ? 1 : 3)])
            {
                player.Step(frames);
                player.FollowGuideOn();
                album.Photograph("a mini moku");
            }
            // In this round nothing is clicked. Two were found before, so the counter passes i = 2
            // when it reaches 3. The guide is followed on in every frame so that his words don't
            // hold the game up.
            if (i == 2)
                player.StepUntil("it is lost", () =>
                {
                    player.FollowGuideOn();
                    return game.miniMokuCardsAlreadyFoundOrGone > i;
                });
            else
                game.CheckCardClearable(hidden, true, true, false);
            for (var shot = 0; shot < 3; shot++)
            {
                // A loss is photographed at shorter intervals than a find, 4 frames instead of 12.
                player.Step(i == 2 ? 4 : 12);
                album.Photograph(i == 2 ? "lost" : "found");
            }
        }
        // Clears what is left so that the game can end and show its results.
        while (game.PlayfieldCards().GetPlayableCards().Count > 0)
        {
            player.StepUntil("the table takes a card", static () => RoadPlayer.CanPlay);
            game.CheckCardClearable(game.PlayfieldCards().GetPlayableCards()[0], true, true, false);
            player.Step(10);
        }
        game.CheckGameOver(true, false);
        player.StepUntil("the results come", static () => Lorvane.Inst!.showResults);
        PhotographResults(player, album);
        // They hide here also while the event that they belong to doesn't run.
        player.Complaints.RemoveAll(static complaint => complaint.Contains("there was no event running"));
        player.AssertContent();

        // Follows the first covering card upwards until one is uncovered, and returns the card
        // itself if nothing lies on it.
        static Card TopOf(Card card)
        {
            while (card.cardsCoveringThisCard.Count > 0)
                card = card.cardsCoveringThisCard[0];
            return card;
        }
    }

    /// <summary>The levels in which they lie on the table for the first time.</summary>
    [WhenAskedTheory]
    [InlineData(7)]
    [InlineData(13)]
    [InlineData(24)]
    [InlineData(36)]
    public void MokusOfLevels(int level)
    {
        using var album = OpenAlbum($"moku level {level}", 1280, 720, "en");
        using var player = VisitIsland(album, 3);
        // Levels count from 1 and the list from 0, so level 7 is entry 6.
        LorvaneLoadPlayfield.Inst!.LoadPlayfield(LorvaneGlobals.Inst!.playfieldDataDB!.MainTrackPlayfields[level - 1],
            LorvaneActiveGameInfo.LorvaneGameType.Normal, "", 0, 0);
        player.StepUntil("the table takes a card", static () => RoadPlayer.CanPlay);
        player.HearLessonsOut();
        album.Photograph("the table");
        var game = Lorvane.Inst!;
        // Goes on while the game runs and a moku still lies on the table. The break below ends it
        // too when no card can be played.
        while (game.isPlayingGame && game.PlayfieldCards().GetAllCards().ToArray().Any(static card => card.cardType.IsMokuCard()))
        {
            // The results count as well, because clearing a card may have ended the game, and then
            // the table would never become playable again.
            player.StepUntil("the table takes a card", static () => RoadPlayer.CanPlay || Lorvane.Inst!.showResults);
            if (game.PlayfieldCards().GetPlayableCards().Count == 0)
                break;
            game.CheckCardClearable(game.PlayfieldCards().GetPlayableCards()[0], true, true, false);
            player.Step(30);
            // A table that is still blocked 30 frames after a card was cleared means that a moku
            // is at work, so four pictures follow it over 180 frames.
            if (!RoadPlayer.CanPlay)
                for (var shot = 0; shot < 4; shot++)
                {
                    player.Step(45);
                    album.Photograph("a moku acts");
                }
        }
        game.CheckGameOver(true, false);
        player.AssertContent();
    }

    /// <summary>
    /// Fixed scoring for MiniMokus. CardsPerLevel is the same four that are passed to StartScoring
    /// and that limit the loop there.
    /// </summary>
    private sealed class Points : ISeasonalEventPointsConfig
    {
        public int PointsPerCard => 5;

        public int CardsPerLevel => 4;

        public int CompletionStarPoints => 3;

        public int StreakStarPoints => 2;

        public int TimeStarPoints => 1;

        public int CardCountdownSeconds => 20;
    }
}
