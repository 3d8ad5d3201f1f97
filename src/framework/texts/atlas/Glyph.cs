/// <summary>A letter's rectangle in the picture of its font, and its place from the pen, in units of the font.</summary>
[Serializable]
public class Glyph
{
    public string letter = "";
    public float u0;
    public float u1;

    /// <summary>From the top of the picture.</summary>
    public float v0;
    public float v1;
    public float pixelOffsetX;

    /// <summary>Down from the top of the line.</summary>
    public float pixelOffsetY;
    public float pixelWidth;
    public float pixelHeight;

    /// <summary>How far the pen moves on.</summary>
    public float actualWidth;

    /// <summary>How far it reaches as the last letter of a line.</summary>
    public float End => pixelOffsetX + pixelWidth;
}
