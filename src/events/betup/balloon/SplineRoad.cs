/// <summary>Draws a curve as a road, so that whoever drives along it stays on it.</summary>
public class SplineRoad : Graphic
{
    public CatmullRomSplineBehaviour2d? curve;
    public float width = 50;
    public Color edge = Color.white;

    public SplineRoad() => RaycastTarget = false;

    protected override void FillMesh(ShapeMesh mesh)
    {
        if (!curve.Exists())
            return;
        var way = Outline.Open(curve.spline.points);
        var painter = new LinePainter(mesh.Begin(null), way, Outline.Normals(way, false), false, Color.white);
        painter.Line(0, width + 12, 3, edge);
        painter.Line(0, width, 3, Color);
    }
}
