/*
 * Lays hazards on a level, hits them step by step and photographs each change. LayHazards changes
 * the level's data in memory, so it runs after the player has started and before the level is
 * chosen and dealt. Living sets both which hazards are laid and the order in which they are hit.
 * At the end the other cards are cleared away, so that the game's own check for its end finds the
 * remaining totems.
 */
using Tests.Game;
using static Card;

namespace Tests.Road;

public sealed partial class PhotoTour
{
    private static readonly CardType[] Living =
        [CardType.HazardMultiLock, CardType.HazardCrystal, CardType.HazardVoodoo, CardType.HazardDinoEgg];

    /// <summary>The hazards that open by steps, as they lie, as they are hit and as they go.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(2560, 1080, "de")]
    public void HazardsThatOpenBySteps(int width, int height, string language)
    {
        using var album = OpenAlbum("step hazards", width, height, language);
        using var player = RoadPlayer.AtLevel(8, folder, 5, album.Window);
        // The list counts from zero, so index 7 is level 8, the one the player stands at.
        LayHazards(LorvaneGlobals.Inst!.playfieldDataDB!.MainTrackPlayfields[7]);
        player.ChooseLevel();
        player.BeginLevel();
        player.Step(60);
        album.Photograph("dealt");
        foreach (var type in Living)
            for (var hit = 0; hit < 4 && HazardLayout.Find(type) is { } card; hit++)
            {
                player.StepUntil("the table takes a card", static () => RoadPlayer.CanPlay);
                // Prepares the waste pile for this very card, so that the touch counts as a hit
                // whatever was dealt.
                HazardLayout.PutOnWaste(card);
                player.Touch(card);
                for (var moment = 0; moment < 8; moment++)
                {
                    player.Step(15);
                    album.Photograph($"{type} {hit + 1}");
                }
                player.Step(60);
            }
        // Works on a copy, because removing cards changes the collection that is being read.
        foreach (var card in Lorvane.Inst!.PlayfieldCards().GetAllCards().ToArray())
            if (card.cardType != CardType.HazardMultiLock)
            {
                Lorvane.Inst.RemoveCardFromMyPlayField(card);
                card.SetVisible(false);
            }
        Lorvane.Inst.CheckGameOver(false, false);
        for (var moment = 0; moment < 24; moment++)
        {
            player.Step(20);
            album.Photograph("totems pay");
        }
        player.AssertContent();
    }

    private static void LayHazards(PlayfieldData level)
    {
        HazardLayout.AddSettings(level);
        // Must come before the loop, which reads coveredByCards to find the slots that lie open.
        level.CalculateCoveringCards();
        var next = 0;
        for (var i = 0; i < level.cardData.Length; i++)
        {
            ref var slot = ref level.cardData[i];
            // Only open slots are used, since a covered hazard could not be hit at once, and it
            // stops after eight, two of each type. The remainder deals the types in turn: open
            // slots 0 and 4 get the first type, 1 and 5 the second. With just six open slots, the
            // last two types lie once.
            if (slot.coveredByCards.Count > 0 || next == 2 * Living.Length)
                continue;
            (slot.cardType, slot.auxiliaryDataIndex) = (Living[next++ % Living.Length], 0);
        }
    }
}
