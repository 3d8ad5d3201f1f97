/*
 * Puts the bar's fruit count on the shared countdown display. Creation claims the single instance
 * that Inst and Unload go through, and RegisterController fetches the controller and registers
 * this view with it.
 */
using System.Globalization;

/// <summary>The time that is left, and how much fruit still lies below the cards.</summary>
[CanUnloadPrefabInstance]
public class MokuBarGameHudView : CountdownHudView, IMokuBarGameHudView
{
    public Label? fruitsLeftText;

    public static MokuBarGameHudView? Inst => Sole<MokuBarGameHudView>.Inst;

    public static void LoadAndCall(Action<MokuBarGameHudView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<MokuBarGameHudView>.Use(action, callOnFailure, activityIndicator);

    public static void Unload()
    {
        // Does nothing when no view is loaded, so callers need not check first.
        if (Inst is { } view)
            PrefabInstance.UnloadInstance(view);
    }

    public override void RegisterController()
    {
        _controller = Services.Of<IMokuBarGameHudController>();
        _controller.RegisterView(this);
    }

    /// <summary>
    /// The count handed in goes to the fruit label; a missing label is passed over.
    /// </summary>
    public override void UpdateCardsLeftView(int count) => fruitsLeftText.OrNull()?.Text = count.ToString(CultureInfo.InvariantCulture);

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<MokuBarGameHudView>.Claim(this);
    }

    protected override void OnDestroyed() => Sole<MokuBarGameHudView>.Leave(this);
}
