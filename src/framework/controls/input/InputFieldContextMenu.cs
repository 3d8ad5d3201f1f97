namespace Jorn.V1_1;

/// <summary>The parts of the menu that a text field opens.</summary>
public class InputFieldContextMenu : ValidatedMonoBehaviourWithAssetRefs
{
    public Button? cut;
    public Button? copy;
    public Button? paste;
    public Button? selectAll;

    /// <summary>The menu's own rectangle.</summary>
    public RectTransform? canvas;
}
