/// <summary>A click beside the switch counts as well. Links in the row's text keep theirs.</summary>
public sealed class SwitchRow : Component, IPointerClickHandler
{
    public void OnPointerClick(PointerEvent data) => GetComponentInChildren<BetterButton>()?.Press();
}
