public interface IHighlightableObjectView
{
    void ToggleHighlight(bool isOn);
}

/// <summary>Has one material while it is chosen, and another one else.</summary>
public abstract class HighlightableObjectView : Component, IHighlightableObjectView
{
    [OptionalReference]
    public Material? DefaultMaterial;

    [OptionalReference]
    public Material? HighlightedMaterial;

    public virtual void ToggleHighlight(bool isOn) => SetMaterial(isOn ? HighlightedMaterial : DefaultMaterial);

    protected abstract void SetMaterial(Material? material);
}

public class HighlightableTextView : HighlightableObjectView
{
    private Label? _textToHighlight;

    protected virtual string Complaint => "HighlightableTextObject has no text to highlight!";

    protected override void OnCreated() => _textToHighlight = GetComponent<Label>();

    protected override void SetMaterial(Material? material)
    {
        if (!_textToHighlight.Exists())
            _textToHighlight = GetComponent<Label>();
        if (_textToHighlight.Exists())
            _textToHighlight.Material = material;
        else
            HOKU.Error(Complaint, HOKU.Topic.SOLITAIRE_GAME);
    }
}

public class HighlightableTMPTextView : HighlightableTextView
{
    protected override string Complaint => "HighlightableTMPTextView has no rich text to highlight!";
}
