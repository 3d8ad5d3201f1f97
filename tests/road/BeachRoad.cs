namespace Tests.Road;

/// <summary>Brings about what the guide of the road that begins on the beach has something to say to.</summary>
internal static class BeachRoad
{
    private const Card.FaceValue OnTable = Card.FaceValue.Two;
    private const Card.FaceValue OnPile = Card.FaceValue.Seven;

    private static Lorvane Table => Lorvane.Inst!;

    /// <summary>Somebody who began there and has come so far, but was never taught anything.</summary>
    public static RoadPlayer AtLevel(int level, string folder, HeadlessWindow? window = null)
    {
        using (var earlier = RoadPlayer.AtLevel(level, folder, 8, window))
        {
            for (var game = 0; game < IntroIslandTests.Levels; game++)
                PlayerData.GetPlayerData().UpdateLevelProgress(PlayfieldDataDB.ONBOARDING_TRACK_ID, game, true, true, true, true);
            PlayerData.GetPlayerData().SyncLocalLevelData();
            var isKept = false;
            PlayerData.GetPlayerData().SaveNewPlayerOnboardingState(_ => isKept = true);
            earlier.StepUntil("the backend knows", () => isKept);
        }
        return new RoadPlayer(folder, 8, window);
    }

    public static void Begin(RoadPlayer player)
    {
        player.ComeHome();
        player.ChooseLevel();
        player.HearGuideOut();
        player.BeginLevel();
        player.HearLessonsOut();
    }

    /// <summary>The pile is turned to its end, and nothing fits.</summary>
    /// <param name="fits">But one card.</param>
    public static void Strand(RoadPlayer player, bool fits = false)
    {
        Table.WastePileCards().TopWasteCard()!.faceValue = OnPile;
        foreach (var card in Table.PlayfieldCards().GetAllCards())
            card.faceValue = OnTable;
        while (RoadPlayer.StockCard is { } next)
        {
            var isLast = Table.StockCards().NumberOfCardsLeft() == 1;
            next.faceValue = fits && isLast ? Card.FaceValue.Jack : OnPile;
            if (fits && isLast)
                Table.PlayfieldCards().GetPlayableCards()[0].faceValue = Card.FaceValue.Ten;
            player.TurnStock();
            if (!isLast)
                player.WaitForTable();
        }
    }

    /// <summary>Takes cards away until so many are left.</summary>
    public static void Leave(int cards)
    {
        while (Table.MyPFCardsCount() > cards)
        {
            var card = Table.PlayfieldCards().GetPlayableCards()[0];
            Table.RemoveCardFromMyPlayField(card);
            card.SetVisible(false);
            Table.FlipOpenCoveredCards(card);
        }
    }
}
