/// <summary>Colours that run into each other from the top down, wider than any window: skies, seas, haze.</summary>
public class Backdrop : Graphic
{
    private const float HalfWidth = 1600;

    public Color[] colors = [];

    /// <summary>Where each colour is pure, from the highest to the lowest. Two at one height make an edge.</summary>
    public float[] heights = [];

    public Backdrop() => RaycastTarget = false;

    protected override void FillMesh(ShapeMesh mesh)
    {
        var shape = mesh.Begin(null);
        for (var i = 0; i < Math.Min(colors.Length, heights.Length); i++)
        {
            var color = Vertex.Pack(colors[i] * Color);
            var left = shape.AddCorner(new Vertex(new Vector3(-HalfWidth, heights[i]), default, color));
            shape.AddCorner(new Vertex(new Vector3(HalfWidth, heights[i]), default, color));
            if (i == 0)
                continue;
            shape.AddTriangle(left - 2, left - 1, left + 1);
            shape.AddTriangle(left - 2, left + 1, left);
        }
    }
}
