namespace Engine;

/// <summary>
/// Whether two round or edged shapes share a point. They do exactly if the differences of their points enclose the origin, so this looks for
/// a tetrahedron of such differences around it, each time adding the one that lies farthest towards the origin.
/// </summary>
internal static class Overlap
{
    private const int MostSteps = 32;

    public static bool Between(Collider a, Collider b)
    {
        var direction = b.Bounds.Center - a.Bounds.Center;
        if (direction.sqrMagnitude == 0)
            return true;
        List<Vector3> corners = [Farthest(a, b, direction)];
        direction = -corners[0];
        for (var step = 0; step < MostSteps; step++)
        {
            var next = Farthest(a, b, direction);
            if (Vector3.Dot(next, direction) < 0)
                return false;
            corners.Insert(0, next);
            if (Encloses(ref corners, ref direction))
                return true;
        }
        return false;
    }

    private static Vector3 Farthest(Collider a, Collider b, Vector3 direction) => a.FarthestAlong(direction) - b.FarthestAlong(-direction);

    /// <summary>Keeps of the corners, the newest first, those that are nearest to the origin, and turns the direction towards it.</summary>
    private static bool Encloses(ref List<Vector3> corners, ref Vector3 direction)
    {
        if (corners.Count == 4)
        {
            var (a, b, c, d) = (corners[0], corners[1], corners[2], corners[3]);
            if (IsBefore(a, b, c))
                corners = [a, b, c];
            else if (IsBefore(a, c, d))
                corners = [a, c, d];
            else if (IsBefore(a, d, b))
                corners = [a, d, b];
            else
                return true;
        }
        if (corners.Count == 3)
            TurnFromTriangle(ref corners, ref direction);
        else
            TurnFromLine(ref corners, ref direction);
        return direction.sqrMagnitude == 0;

        static bool IsBefore(Vector3 a, Vector3 b, Vector3 c) => Vector3.Dot(Vector3.Cross(b - a, c - a), -a) > 0;
    }

    private static void TurnFromLine(ref List<Vector3> corners, ref Vector3 direction)
    {
        var (along, toOrigin) = (corners[1] - corners[0], -corners[0]);
        if (Vector3.Dot(along, toOrigin) > 0)
            direction = Vector3.Cross(Vector3.Cross(along, toOrigin), along);
        else
            (corners, direction) = ([corners[0]], toOrigin);
    }

    private static void TurnFromTriangle(ref List<Vector3> corners, ref Vector3 direction)
    {
        var (a, b, c) = (corners[0], corners[1], corners[2]);
        var normal = Vector3.Cross(b - a, c - a);
        if (Vector3.Dot(Vector3.Cross(normal, c - a), -a) > 0)
        {
            corners = Vector3.Dot(c - a, -a) > 0 ? [a, c] : [a, b];
            TurnFromLine(ref corners, ref direction);
        }
        else if (Vector3.Dot(Vector3.Cross(b - a, normal), -a) > 0)
        {
            corners = [a, b];
            TurnFromLine(ref corners, ref direction);
        }
        else if (Vector3.Dot(normal, -a) > 0)
            direction = normal;
        else
            (corners, direction) = ([a, c, b], -normal);
    }
}
