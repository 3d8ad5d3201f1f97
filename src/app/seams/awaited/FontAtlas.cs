[NotBuilt]
public partial class FontAtlas : DataAsset;
