/// <summary>Pieces that fall and come again from above, until they are told to stop.</summary>
public class ConfettiFX : Dispatcher
{
    /// <summary>
    /// Frames on end that a piece must go unseen before it counts as gone.
    /// </summary>
    private const int PatientFrames = 4;
    /// <summary>
    /// Added to PatientFrames for a piece sent back up: its count runs from -240 to 4, so it has
    /// 244 unseen frames. Being seen sets the count to 0 and ends this grace.
    /// </summary>
    private const int GraceFrames = 240;

    public int numPieces = 64;
    public Vector3 speed = new(2, 2, 2);

    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = 15;
    public GameObject[] piecePrefabs = [];
    public float scale = 0.1f;

    /// <summary>Each piece falls once.</summary>
    public bool autoStop;
    public string sfxName = "";

    private Piece[] pieces = [];
    private bool stopEmitting;
    private int numPiecesActive;

    public void Enable(Dispatcher? sender = null) => Enabled = true;

    /// <summary>
    /// Removes nothing by itself. Pieces fall on, and each one leaves for good when it is next out
    /// of sight long enough.
    /// </summary>
    public void Stop() => stopEmitting = true;

    public void Reposition(Transform t) => t.LocalPosition = new Vector3(Chance.Range(-3f, 3), Chance.Range(-1f, 1), Chance.Range(-3f, 3));

    public void Suicide()
    {
        foreach (var piece in pieces)
            if (piece.t.Exists())
                Destroy(piece.t.GameObject);
        // Ends the loop in OnStep, which may be the very caller, through Move and Leave.
        numPieces = 0;
        Destroy(GameObject);
    }

    protected override void OnFirstStep()
    {
        // The number of pieces is settled here; raising numPieces later adds none.
        pieces = [.. Enumerable.Range(0, numPieces).Select(MakePiece)];
        numPiecesActive = numPieces;
        // Keeps a Stop that came before the first step.
        stopEmitting |= autoStop;
        if (sfxName.Length > 0)
            Jukebox.InstNoCreate?.PlaySFX(sfxName);
    }

    protected override void OnStep()
    {
        for (var i = 0; i < pieces.Length && numPieces > 0; i++)
            if (pieces[i].t.Exists())
                Move(ref pieces[i]);
    }

    private Piece MakePiece(int number)
    {
        // The prefabs take turns: with three of them, piece 4 gets the one at index 1. Without
        // any, the piece is an empty object.
        var piece = piecePrefabs.Length > 0 ? Instantiate(piecePrefabs[number % piecePrefabs.Length]) : new GameObject("piece");
        var place = piece.Transform;
        place.LocalScale *= scale;
        place.SetParent(Transform, false);
        Reposition(place);
        // A piece drifts to any side but always falls, whatever the sign of speed.y. The random
        // turning axis is brought to length 1 first, so all pieces turn equally fast.
        return new Piece
        {
            t = place,
            r = piece.GetComponentInChildren<Renderer>(),
            speed = new Vector3(Chance.Range(-speed.x, speed.x), -MathF.Abs(speed.y), Chance.Range(-speed.z, speed.z)),
            rotationSpeed = new Vector3(Chance.Range(-1f, 1), Chance.Range(-1f, 1), Chance.Range(-1f, 1)).normalized * rotationSpeed,
        };
    }

    /// <summary>
    /// Piece is a struct, so it comes by reference; otherwise the count would change in a copy and
    /// be lost.
    /// </summary>
    private void Move(ref Piece piece)
    {
        piece.t.LocalPosition += piece.speed * RealTime.DeltaTime;
        piece.t.LocalRotation *= Quaternion.Euler(piece.rotationSpeed * RealTime.DeltaTime);
        // A piece without a renderer counts as unseen. The test is for equality, so Leave is
        // called once as the count passes 4, not in every frame after it.
        if (piece.r.OrNull()?.IsVisible == true)
            piece.offscreenCount = 0;
        else if (++piece.offscreenCount == PatientFrames)
            Leave(ref piece);
    }

    /// <summary>What was sent back to the top has some time to fall into view.</summary>
    private void Leave(ref Piece piece)
    {
        if (!stopEmitting)
        {
            Reposition(piece.t);
            piece.offscreenCount = -GraceFrames;
            return;
        }
        // So far below PatientFrames that a piece which stays unseen isn't counted out a second
        // time.
        piece.offscreenCount = int.MinValue;
        // The last piece to leave takes the whole object with it.
        if (--numPiecesActive == 0)
            Suicide();
    }

    public struct Piece
    {
        public Transform t;
        public Renderer? r;
        public Vector3 speed;
        public Vector3 rotationSpeed;

        /// <summary>Frames on end in which nobody saw it.</summary>
        public int offscreenCount;
    }
}

/// <summary>Where the stars of a level begin their flight.</summary>
public class FlyingStarOffsets : Component
{
    public List<GameObject> offsets = [];
}
