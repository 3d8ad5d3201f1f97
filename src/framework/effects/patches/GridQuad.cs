/// <summary>One piece of a grid, with its picture.</summary>
[Serializable]
public abstract class GridQuad
{
    public Vector2 uv00;
    public Vector2 uv01 = new(0, 1);
    public Vector2 uv10 = new(1, 0);
    public Vector2 uv11 = new(1, 1);
    public bool disabled;

    /// <summary>The material that it is drawn with.</summary>
    public int subMeshIndex;

    /// <summary>How many parts the renderer made of it.</summary>
    [NotStored]
    public int quadCount;

    internal virtual Color Tint => Color.white;

    public abstract Vector2 ValueAt(float u, float v);

    public Vector2 TexCoordsAt(float u, float v) => Bilinear.At(uv00, uv01, uv10, uv11, u, v);

    /// <param name="error">How far the answer misses the point.</param>
    public abstract Vector2 InverseValueAt(Vector2 pos, out float error);

    /// <param name="error">How far from the middle of the piece the answer lies.</param>
    public Vector2 InverseTexCoordsAt(Vector2 uv, out float error) => Bilinear.Find(uv00, uv01, uv10, uv11, uv, out error);
}
