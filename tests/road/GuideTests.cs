namespace Tests.Road;

/// <summary>The guide helps out when a game is stuck or a card was missed, and what he gives works at once.</summary>
public sealed class GuideTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-guide").FullName;

    private static Lorvane Table => Lorvane.Inst!;

    private static Card Waste => Table.WastePileCards().TopWasteCard()!;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void WildCardsAndUndosComeWhenTheyHelp()
    {
        using var player = RoadPlayer.AtLevel(7, folder, 8);
        player.ChooseLevel();
        player.BeginLevel();

        // After this card no other fits, and the streak is worth saving.
        RoadPlayer.LetOnlyOneFit(4);
        player.PlayCard();
        player.StepUntil("the guide speaks", static () => RoadPlayer.IsGuideSpeaking);
        Assert.Equal(3, StoreInventory.Inst.wildCount.Data);
        player.FollowGuide();
        player.StepUntil("the wild card lies there", static () => Table.IsWildCardAtTopOfWaste() && RoadPlayer.CanPlay);
        player.PlayCard();
        player.StepUntil("the wild card is paid", static () => StoreInventory.Inst.wildCount.Data == 2);

        // The player turns the stock though a card fits.
        RoadPlayer.LetOnlyOneFit(0);
        var (stock, top) = (Table.StockCards().NumberOfCardsLeft(), Waste);
        player.TurnStock();
        player.StepUntil("the guide speaks", static () => RoadPlayer.IsGuideSpeaking);
        player.FollowGuide();
        player.StepUntil("the card is back", () => Table.StockCards().NumberOfCardsLeft() == stock && Waste == top);
        Assert.Equal(1, StoreInventory.Inst.undoItemCount.Data);
        player.PlayLevel();
        player.AssertContent();
    }
}
