/// <summary>A font of the engine, and the size in which its letters are measured.</summary>
public class DynamicFont : DataAsset
{
    public Font? sourceFont;
    public int fontSize = FontAtlas.DefaultSize;
}
