/*
 * Puts what a special game's controller reports onto a panel and two labels, and skips whichever
 * of them is unset. Derived classes decide how to register with their controller. Hiding the panel
 * also unregisters, so a HUD that is shown again needs RegisterController once more.
 */
using System.Globalization;

/// <summary>The top HUD of a special game: the time and the cards that are left.</summary>
public abstract class SpecialGamesHudBaseView : Component, ISpecialGamesHudBaseView
{
    public GameObject? panel;
    public Label? timeLeftText;
    public Label? cardsLeftText;

    protected ISpecialGamesHudBaseController? _controller;

    public abstract void RegisterController();

    public abstract void UnRegisterController();

    public void ShowHudView() => panel?.SetActive(true);

    public virtual void HideHudView()
    {
        panel?.SetActive(false);
        UnRegisterController();
    }

    public void UpdateTimeLeftView(string timeLeft) => timeLeftText?.Text = timeLeft;

    public virtual void UpdateCardsLeftView(int count) => cardsLeftText?.Text = count.ToString(CultureInfo.InvariantCulture);

    protected override void OnCreated() => GameObject.GetComponent<Canvas>().OrNull()?.WorldCamera = Camera.Main;
}
