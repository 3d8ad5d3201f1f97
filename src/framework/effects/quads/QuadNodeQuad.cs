/// <summary>A flat piece between four corners, each of which may follow a bone.</summary>
[Serializable]
public class QuadNodeQuad : GridQuad
{
    public Vector2 p00;
    public Vector2 p01;
    public Vector2 p10;
    public Vector2 p11;

    /// <summary>Without one, the corner follows the node itself.</summary>
    [OptionalReference]
    public Transform? bone00;

    [OptionalReference]
    public Transform? bone01;

    [OptionalReference]
    public Transform? bone10;

    [OptionalReference]
    public Transform? bone11;

    /// <summary>1 shares a point between the bones by its place; towards 0 the nearest one takes more.</summary>
    public float sharpness = 1;

    public override Vector2 ValueAt(float u, float v) => Bilinear.At(p00, p01, p10, p11, u, v);

    public override Vector2 InverseValueAt(Vector2 pos, out float error) => Bilinear.Find(p00, p01, p10, p11, pos, out error);

    /// <summary>Where a bone stands when the picture isn't bent: in the middle of the corners that follow it.</summary>
    internal Vector3 GetBoneBindPos(Transform vertexBone, Transform gridRoot)
    {
        var corners = new[] { (bone00, p00), (bone10, p10), (bone01, p01), (bone11, p11) }.Where(corner => corner.Item1 == vertexBone).ToArray();
        if (vertexBone == gridRoot || corners.Length == 0)
            return gridRoot.Position;
        return corners.Aggregate(Vector3.zero, (sum, corner) => sum + gridRoot.TransformPoint(corner.Item2)) / corners.Length;
    }
}
