/// <summary>Drifts to one side and begins again from where it started.</summary>
public class Clouds_Movement_island40 : Component
{
    /// <summary>Units a second.</summary>
    public float speed;
    public float distance;
    public bool invertDirection;

    private Vector3 iniPos;

    protected override void OnFirstStep() => iniPos = Transform.Position;

    protected override void OnStep()
    {
        var direction = invertDirection ? -1 : 1;
        // Multiplying by the direction makes the way travelled positive on both sides. Inverted,
        // from x = 10 with a distance of 5, x = 7 gives 3 and moves on, while x = 5 gives 5 and
        // goes back to the start.
        Transform.Position = (Transform.Position.x - iniPos.x) * direction < distance
            ? Transform.Position + Vector3.right * (direction * speed * Clock.Delta)
            : iniPos;
    }
}

/// <summary>Leaves its card and glides away, until it is put back.</summary>
public class FlyAway : Component
{
    /// <summary>In the world.</summary>
    public Vector3 stopPosition;
    public float moveAnimationSpeed;

    private bool _getOut;
    private Vector3 _defaultLocalPosition;
    private Transform? _defaultParent;
    private bool _initialized;

    public void SetFlyAwayPosition(Card card)
    {
        // Home must be noted before the parent changes, even if this is called before OnCreated.
        // Otherwise Reset would bring it back to the card's parent.
        Initialize();
        Transform.SetParent(card.Transform.Parent);
        _getOut = true;
    }

    public void Reset()
    {
        // Without a noted home there is nothing to go back to, and the empty fields would move it
        // to the origin.
        if (!_initialized)
            return;
        // The parent comes first, because the local position is measured from it. A parent that
        // was destroyed counts as none.
        Transform.SetParent(_defaultParent.OrNull());
        Transform.LocalPosition = _defaultLocalPosition;
        _getOut = false;
    }

    protected override void OnCreated() => Initialize();

    protected override void OnLateStep()
    {
        // Each frame covers a share of the way that is left: a delta of 0.02 at speed 5 takes a
        // tenth of it. So it slows down as it nears the stop, and goes on until Reset.
        if (_getOut)
            Transform.Position = Vector3.Lerp(Transform.Position, stopPosition, Clock.Delta * moveAnimationSpeed);
    }

    private void Initialize()
    {
        if (_initialized)
            return;
        (_defaultParent, _defaultLocalPosition, _initialized) = (Transform.Parent, Transform.LocalPosition, true);
    }
}

/// <summary>Holds still in the world while all around it moves.</summary>
public class FreezeObject : Component
{
    private Vector3 defaultLocalPosition;
    private Quaternion defaultLocalRotation;
    private Vector3 freezePosition;
    private Quaternion freezeRotation;
    private bool isFrozen;

    public void SetIsFrozen(bool freeze)
    {
        // Only the change to frozen takes the pose, so freezing twice keeps the first one. Letting
        // go returns to the local pose of the first step, not to the one held just before
        // freezing.
        if (freeze && !isFrozen)
            (freezePosition, freezeRotation) = (Transform.Position, Transform.Rotation);
        else if (!freeze && isFrozen)
            (Transform.LocalPosition, Transform.LocalRotation) = (defaultLocalPosition, defaultLocalRotation);
        isFrozen = freeze;
    }

    protected override void OnFirstStep() => (defaultLocalPosition, defaultLocalRotation) = (Transform.LocalPosition, Transform.LocalRotation);

    protected override void OnStep()
    {
        // Written anew each step, since a moving parent would carry it along.
        if (isFrozen)
            (Transform.Position, Transform.Rotation) = (freezePosition, freezeRotation);
    }
}

/// <summary>Looks one way whatever it stands on.</summary>
public class Object_Constraint : Component
{
    public float yEulerRotation;

    protected override void OnLateStep() => Transform.EulerAngles = new Vector3(0, yEulerRotation, 0);
}
