/// <summary>
/// Shows one translated word of praise on a panel. Callers pass a single id or a set from which one
/// is drawn; the id picks a text key, and switching the panel off and on starts its animation. Only
/// the view that succeeds in claiming the Sole slot sets up its canvas.
/// </summary>
public interface ICelebrationAccoladesView
{
    void TryShow(CelebrationAccoladesView.CelebrationAccoladeTextId[] ids);

    void TryShow(CelebrationAccoladesView.CelebrationAccoladeTextId id);
}

/// <summary>A word of praise that jumps over the table. Its panel plays by itself whenever it is switched on.</summary>
public class CelebrationAccoladesView : UIBaseController, ICelebrationAccoladesView
{
    public Canvas? canvas;
    public Label? accoladeTMP;

    /// <summary>The texts' keys, in the order of their ids.</summary>
    private readonly List<string> accoladeTexts = [.. Enum.GetNames<CelebrationAccoladeTextId>().Select(static id => id + "_accolade")];

    /// <summary>
    /// The values index accoladeTexts, so they must run from 0 without gaps or doubles. The names
    /// are part of the translation keys: luckycard, 6, finds "luckycard_accolade", and renaming it
    /// changes the key.
    /// </summary>
    public enum CelebrationAccoladeTextId
    {
        awesome = 0,
        bigwin = 1,
        brilliant = 2,
        excellent = 3,
        youvegotit = 4,
        incredible = 5,
        luckycard = 6,
        nailedit = 7,
        nicelydone = 8,
        wellplayed = 9,
        whatluck = 10,
        youdidit = 11,
    }

    public static CelebrationAccoladesView? Inst => Sole<CelebrationAccoladesView>.Inst;

    public static void LoadAndCall(Action<CelebrationAccoladesView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<CelebrationAccoladesView>.Use(action, callOnFailure, activityIndicator);

    /// <summary>
    /// A null or empty set falls back to awesome, so there is a text in any case.
    /// </summary>
    public void TryShow(CelebrationAccoladeTextId[] ids) => TryShow(ids is { Length: > 0 } ? ids[Chance.Range(0, ids.Length)] : CelebrationAccoladeTextId.awesome);

    public void TryShow(CelebrationAccoladeTextId id)
    {
        accoladeTMP.OrNull()?.Text = Text.Inst.TranslateIfContains(accoladeTexts[(int)id]);
        // Switching off first restarts the panel even if an earlier word is still showing.
        panel.OrNull()?.SetActive(false);
        panel.OrNull()?.SetActive(true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<CelebrationAccoladesView>.Claim(this))
            return;
        canvas.OrNull()?.WorldCamera = Camera.Main;
    }
}
