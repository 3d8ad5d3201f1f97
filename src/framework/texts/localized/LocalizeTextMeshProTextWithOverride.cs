/*
 * Replaces the translation step of its base class, so that keyOverride is used unless it is blank;
 * OnNext receives a new one and runs UpdateText.
 */
namespace Jorn.V1_1;

/// <summary>Shows the text of another key than the template's, which events and configuration may set.</summary>
public class LocalizeTextMeshProTextWithOverride : LocalizeTextMeshProText, IObserver<(string key, string value, Action? onAccepted)>
{
    [OptionalReference]
    public string keyOverride = "";

    public override void TranslateOriginalText()
    {
        // As in the base class, only a label that still shows originalText is written; an override
        // key without a translation leaves originalText, changed in case only.
        if (string.IsNullOrWhiteSpace(keyOverride))
            base.TranslateOriginalText();
        else if (text!.Text == originalText)
            text.Text = FormatTextCasing(LocalizationContainsKey(keyOverride) ? LocalizationSystem().GetText(keyOverride) : originalText ?? "");
    }

    public void OnNext((string key, string value, Action? onAccepted) change)
    {
        if (change.key is not ("lockey" or "key" or "keyOverride"))
            return;
        keyOverride = change.value;
        change.onAccepted?.Invoke();
        UpdateText();
    }

    public void OnError(Exception error)
    {
    }

    public void OnCompleted()
    {
    }
}
