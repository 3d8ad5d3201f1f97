using System.Collections;

/// <summary>A line of the guide about what lies on the table for the first time.</summary>
public partial class LorvaneFtueSequenceController
{
    private const float TimeToRead = 9;

    /// <summary>A card of a kind is news if "news_" and the name of its kind is a text.</summary>
    private static readonly (string Text, Func<Lorvane, bool> IsThere)[] PowersOfIslands =
    [
        ("news_hold_card", static game => game.IsHoldCardEnabled()),
        ("news_double_waste", static game => game.IsDoubleWasteEnabled()),
        ("news_boomerang", static game => game.IsBoomerangActiveForCurrentLorvaneLevel),
    ];

    /// <summary>One line for each game, so the table stays clear.</summary>
    public void TellWhatIsNew()
    {
        if (IsVisible || Lorvane.Inst is not { } game)
            return;
        var news = PowersOfIslands.Where(power => power.IsThere(game)).Select(static power => power.Text)
            .Concat(game.PlayfieldCards().GetPlayableCards().ToArray().Select(static card => $"news_{card.cardType}"));
        if (news.FirstOrDefault(static text => Text.Inst.Contains(text) && !FlagInventory.Inst.GetBool(text, false)) is not { } line)
            return;
        FlagInventory.Inst.SetBool(line, true, false);
        UpdateMgr.Inst.StartSequence(GameObject, Tell(line), SequenceType.RealTime);
    }

    private IEnumerator Tell(string line)
    {
        // He may have a longer tip first.
        yield return TipDelay;
        while (LorvaneFtueView.IsShowing())
            yield return null;
        yield return Show(Text.Inst.TranslateIfContains(line));
        for (var elapsed = 0f; elapsed < TimeToRead && Lorvane.Inst is { isPlayingGame: true }; elapsed += RealTime.DeltaTime)
            yield return null;
        yield return Hide();
    }
}
