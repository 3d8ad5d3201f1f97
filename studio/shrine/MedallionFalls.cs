/*
 * Simulates a ball falling through a peg board and writes the falls to a JSON file of keyframes.
 * Run builds the geometry from the board object, then Find repeats Drop from a set moment with
 * random sideways pushes until each prize has a fall. Drop moves the medallion in small steps;
 * Collide and Bounce push it off what it meets, and Add records the touches. The geometry fields
 * are filled in the constructor and only read afterwards, so the parallel searches can share them.
 */
using System.Globalization;
using System.Text;
using Studio.Levels;

namespace Studio.Shrine;

/// <summary>
/// Drops the medallion through the shrine's pegs until, for each moment of the obstacles' round and for each prize, a fall is found that leads
/// there. The game only replays them.
/// </summary>
internal sealed class MedallionFalls
{
    /// <summary>Of medallions, pegs, bumpers, obstacles and the walls between the prizes.</summary>
    private const float Medallion = 14, Peg = 7.5f, Bumper = 14.5f, Obstacle = 12, Wall = 4;
    private const float Gravity = 900, Bounciness = 0.55f, Step = 1f / 500;
    /// <summary>
    /// Cycle / Pause gives 20 starting moments, 0 to 9.5 s. Keys lie at least KeySpacing apart.
    /// </summary>
    private const float Cycle = 10, Pause = 0.5f, KeySpacing = 0.03f;

    /// <summary>Seconds in the cradle: whoever presses a little late misses nothing of the fall.</summary>
    private const float Rest = 0.3f;
    /// <summary>
    /// Counted from the starting moment to the first touch of the floor, so Rest is included.
    /// </summary>
    private const float Shortest = 2.2f, Longest = 5;
    private const int MostTries = 20_000;
    /// <summary>
    /// The pocket widths must add up to twice Side: 520 for a board from -260 to 260.
    /// </summary>
    private const float WallTop = -180, Floor = -272, Side = 260;

    /// <summary>The pockets from the left: which prize, and how wide.</summary>
    private static readonly (int Prize, float Width)[] Pockets =
        [(0, 44), (1, 44), (2, 44), (3, 44), (4, 44), (5, 80), (3, 55), (2, 55), (1, 55), (0, 55)];

    /// <summary>
    /// Reach is the peg's own radius; Collide adds the medallion's.
    /// </summary>
    private readonly List<(Vector2 Place, float Reach)> pegs = [];
    private readonly List<(SynchronizedMover Mover, Vector2 Start)> obstacles = [];
    private readonly float[] walls;
    private readonly Vector2 start;

    private MedallionFalls(GameObject board)
    {
        foreach (var group in board.Transform.Find("pegs")!.Children)
            foreach (var mark in group.Children)
                pegs.Add((Flat(mark), mark.Name == "bumper" ? Bumper : Peg));
        foreach (var mover in board.GetComponentsInChildren<SynchronizedMover>(true))
            obstacles.Add((mover, Flat(mover.Transform)));
        start = Flat(board.Transform.Find("drop")!);
        // Running sums of the widths, moved so that the left side is -Side: -216, -172 and so on
        // up to 205. That is one wall fewer than pockets, in rising order.
        walls = [.. Enumerable.Range(1, Pockets.Length - 1).Select(static count => Pockets.Take(count).Sum(static pocket => pocket.Width) - Side)];
    }

    public static void Run(Workplace place, string[] arguments)
    {
        using var tables = new GameTables(place);
        var falls = new MedallionFalls(EngineObject.Instantiate(Resources.Load<GameObject>("shrine/board")!));
        // A generator per moment, seeded with its index, and AsOrdered keep the result independent
        // of how the threads run.
        var found = Enumerable.Range(0, (int)(Cycle / Pause)).AsParallel().AsOrdered().SelectMany(moment => falls.Find(moment * Pause, new Random(moment))).ToList();
        File.WriteAllText(Path.Combine(place.Content, "data", "shrine", "falls.json"), Write(found));
        Console.WriteLine($"{found.Count} falls of {found.Average(static fall => fall.Known - fall.Keys[0].Time):0.0} s");
    }

    /// <summary>
    /// Takes the position relative to the direct parent, so an offset of a peg group itself would
    /// not be counted.
    /// </summary>
    private static Vector2 Flat(Transform place) => new(place.LocalPosition.x, place.LocalPosition.y);

    private static string Write(List<Fall> falls)
    {
        var text = new StringBuilder($$"""{ "type": "PhysicsRecordingData", "startCycleTime": {{Cycle}}, "simulationDeltaTime": {{Text(KeySpacing)}}, "tracks": [""");
        text.AppendJoin(",\n", falls.Select(static fall =>
            $$"""{ "resultIndex": {{fall.Prize}}, "resultKnownTime": {{Text(fall.Known)}}, "keyframes": [{{string.Join(", ", fall.Keys.Select(static key =>
                $$"""{ "time": {{Text(key.Time)}}, "pos": "{{Text(key.Place.x)}} {{Text(key.Place.y)}} {{Text(key.Angle)}}", "arc": "0 {{Text(key.Arc)}}" }"""))}}] }"""));
        return text.Append("] }\n").ToString();
    }

    /// <summary>
    /// The invariant culture keeps the decimal point, which JSON needs, on machines that write a
    /// comma.
    /// </summary>
    private static string Text(float value) => MathF.Round(value, 3).ToString("0.###", CultureInfo.InvariantCulture);

    private IEnumerable<Fall> Find(float moment, Random random)
    {
        // One slot per prize number; the first fall that reaches a prize keeps the slot.
        var found = new Fall?[Pockets.Max(static pocket => pocket.Prize) + 1];
        for (var tries = 0; found.Contains(null); tries++)
        {
            if (tries == MostTries)
                throw new StudioException($"No fall from {moment} s leads to prize {Array.IndexOf(found, null)}. Is the way there blocked?");
            if (Drop(moment, random) is { } fall)
                found[fall.Prize] ??= fall;
        }
        return found!;
    }

    /// <summary>Null if it takes too long, or no time at all.</summary>
    private Fall? Drop(float moment, Random random)
    {
        // Two keys at the same place hold the medallion still from moment until moment + Rest.
        var keys = new List<Key> { new(moment, start, 0, 0) };
        var time = moment + Rest;
        // The sideways push, from -250 to 250, is the one thing that differs between tries from
        // the same moment.
        var (place, speed, angle, known) = (start, new Vector2((random.NextSingle() - 0.5f) * 500, 0), 0f, 0f);
        keys.Add(new Key(time, place, 0, 0));
        for (; time < moment + Longest + 1; time += Step)
        {
            speed.y -= Gravity * Step;
            place += speed * Step;
            angle -= speed.x * Step * 2;
            if (!Collide(time, ref place, ref speed))
                continue;
            // Resting height is Floor + Medallion = -258, so anything up to -257.5 counts as down.
            // The first such touch sets known, where 0 means not yet.
            var isDown = place.y <= Floor + Medallion + 0.5f;
            if (isDown && known == 0)
                known = time;
            if (time - keys[^1].Time < KeySpacing)
                continue;
            Add(keys, new Key(time, place, angle, 0));
            // Some time on the floor is recorded as well, until the bouncing has died down.
            if (isDown && MathF.Abs(speed.y) < 25 && time > known + 0.2f)
                break;
        }
        if (known == 0 || known - moment is < Shortest or > Longest)
            return null;
        // The number of walls to the left is the pocket's index: x = -200 has only -216 to its
        // left, so it is pocket 1. The final place counts, not the one at the first touch.
        var pocket = walls.Count(wall => wall < place.x);
        return new Fall(Pockets[pocket].Prize, known, keys);
    }

    /// <summary>Between two touches it flies freely, which is exactly an arc.</summary>
    private static void Add(List<Key> keys, Key next)
    {
        var flight = next.Time - keys[^1].Time;
        // The arc belongs to the earlier key and describes the way to the next. A flight of 0.2 s
        // gives 900 * 0.04 / 2 = 18, and halfway the path lies a quarter of that, 4.5, above the
        // straight line.
        keys[^1] = keys[^1] with { Arc = Gravity * flight * flight / 2 };
        keys.Add(next);
    }

    private bool Collide(float time, ref Vector2 place, ref Vector2 speed)
    {
        var isTouched = false;
        foreach (var (peg, reach) in pegs)
            isTouched |= Bounce(peg, reach + Medallion, Vector2.zero, ref place, ref speed);
        foreach (var (mover, from) in obstacles)
        {
            // The obstacle's speed comes from its offsets now and one step later, so that a moving
            // one can knock the medallion away.
            var (now, next) = (mover.OffsetAt(time), mover.OffsetAt(time + Step));
            isTouched |= Bounce(from + new Vector2(now.x, now.y), Obstacle + Medallion, new Vector2(next.x - now.x, next.y - now.y) / Step, ref place, ref speed);
        }
        // The wall's nearest point is level with the medallion but no higher than WallTop, so from
        // above it hits a rounded tip.
        foreach (var wall in walls)
            isTouched |= Bounce(new Vector2(wall, MathF.Min(place.y, WallTop)), Wall + Medallion, Vector2.zero, ref place, ref speed);
        foreach (var side in new[] { -1, 1 })
            isTouched |= Bounce(new Vector2(side * Side, place.y), Medallion, Vector2.zero, ref place, ref speed);
        // The single | makes sure that the floor is tested even after another touch.
        return isTouched | Bounce(new Vector2(place.x, Floor), Medallion, Vector2.zero, ref place, ref speed);
    }

    /// <summary>
    /// Moves the medallion out to the distance reach and turns back its speed towards the thing,
    /// measured relative to the thing's own pace. Landing at -100 on the floor gives into = -100
    /// and leaves 55 upwards. Speed along the surface stays as it was.
    /// </summary>
    private static bool Bounce(Vector2 thing, float reach, Vector2 pace, ref Vector2 place, ref Vector2 speed)
    {
        var way = place - thing;
        var distance = MathF.Sqrt(way.x * way.x + way.y * way.y);
        if (distance >= reach || distance == 0)
            return false;
        var normal = way / distance;
        place = thing + normal * reach;
        var into = (speed.x - pace.x) * normal.x + (speed.y - pace.y) * normal.y;
        // If they already move apart, turning the speed would pull the medallion back in.
        if (into < 0)
            speed -= normal * (into * (1 + Bounciness));
        return true;
    }

    private sealed record Fall(int Prize, float Known, List<Key> Keys);

    private readonly record struct Key(float Time, Vector2 Place, float Angle, float Arc);
}
