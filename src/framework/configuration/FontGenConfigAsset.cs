/// <summary>Settings of the tool that made bitmap fonts.</summary>
public sealed class FontGenConfigAsset : GenericConfigAsset
{
    /// <summary>
    /// May be null until validation has run; the asset service validates before it returns a single
    /// asset, but not in GetAll.
    /// </summary>
    public FontDef[]? fontDefs;

    /// <summary>
    /// Numbers follow from the order, Regular 0 to BoldAndItalic 3, so a member inserted in between
    /// shifts those after it.
    /// </summary>
    public enum FontStyle
    {
        Regular,
        Bold,
        Italic,
        BoldAndItalic,
    }

    public enum CustomFontStyle
    {
        DropShadowAndOutline,
        DropShadowAndGradient,
        OutlineFade,
        Gradient,
        None,
        OldDropShadowAndGradient,
        Other,
    }

    protected override void OnValidate()
    {
        base.OnValidate();
        // Replaces only a missing array, so existing definitions survive repeated validation.
        fontDefs ??= [];
    }

    [Serializable]
    public sealed class FontDef
    {
        public string name = "";
        public string characters = "";
        public FontStyle fontStyle;
        public CustomFontStyle customStyle;
        public string style = "";
        public float size;
        public float outlineThickness;
        public float dropShadowThickness;
        public float dropShadowXOffset;
        public float dropShadowYOffset;
    }
}
