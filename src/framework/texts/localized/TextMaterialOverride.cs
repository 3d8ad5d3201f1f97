/// <summary>Gives a label another material, and gives it back whenever the label takes its own again.</summary>
public class TextMaterialOverride : ValidatedMonoBehaviourWithAssetRefs, IObserver<Material?>
{
    [Stored]
    private Label? _textComponent;

    [Stored]
    private Material? _material;

    /// <summary>Accepts a material that was made for the letters of another font.</summary>
    [Stored]
    private bool _allowWrongAtlas;

    private bool callbackRegistered;

    public Material? material
    {
        get => _material;
        set
        {
            var wanted = value != null && IsMaterialValidToAssign(value) ? value : GetDefaultMaterialFromFont();
            if (wanted == _material)
                return;
            _material = wanted;
            if (IsActiveAndEnabled)
                ApplyToTextComponent();
        }
    }

    /// <summary>A material without a texture of its own draws the letters of every font.</summary>
    public bool IsMaterialValidToAssign(Material? value)
    {
        if (_allowWrongAtlas || value?.Texture is not { } texture)
            return true;
        var atlas = _textComponent.OrNull()?.DrawnFont?.Texture;
        return texture == atlas || texture.Name == atlas?.Name;
    }

    public Material? GetDefaultMaterialFromFont() => _textComponent.OrNull()?.DrawnFont == null ? null : Material.Letters;

    public void ApplyToTextComponent()
    {
        if (!_textComponent.Exists())
            return;
        _textComponent.Material = _material;
        if (callbackRegistered)
            return;
        callbackRegistered = true;
        _textComponent.MaterialDirtied += PutBack;
    }

    public void OnNext(Material? value) => material = value;

    public void OnError(Exception error)
    {
    }

    public void OnCompleted()
    {
    }

    protected override void OnEnabled() => ApplyToTextComponent();

    protected override void OnDisabled()
    {
        if (callbackRegistered && _textComponent != null)
            _textComponent.MaterialDirtied -= PutBack;
        callbackRegistered = false;
    }

    private void PutBack()
    {
        if (_textComponent!.Material != _material)
            _textComponent.Material = _material;
    }
}
