/// <summary>The buttons that may show on one screen.</summary>
public class HUDState(string name, IReadOnlyDictionary<string, bool> buttonVisibilities, IReadOnlyDictionary<string, IHUDButton> buttons,
    bool waitForRefreshToShowHud) : IHUDState
{
    public string Name => name;

    public void SetState() => SetButtonState(static allowed => allowed);

    public void HideAllButtons() => SetButtonState(static _ => false);

    public bool HudStateAllowsButtonToShow(string buttonName)
    {
        if (!string.IsNullOrEmpty(buttonName) && buttonVisibilities.TryGetValue(buttonName, out var allowed))
            return allowed;
        HOKU.Error("Button not found for key, cannot determinie HudStateAllowsButtonToShow", HOKU.Topic.HUD, buttonName);
        return false;
    }

    public bool WaitForManualRefreshToShowHud() => waitForRefreshToShowHud;

    private void SetButtonState(Func<bool, bool> choose)
    {
        foreach (var (key, allowed) in buttonVisibilities)
            if (HasButton(key))
                buttons[key].SetVisibilityState(choose(allowed));
    }

    private bool HasButton(string key)
    {
        if (!string.IsNullOrEmpty(key) && buttons.ContainsKey(key))
            return true;
        HOKU.Error("Button not found for key, cannot Set Visibility State", HOKU.Topic.HUD, key);
        return false;
    }
}
