/// <summary>Has its object float gently around its place.</summary>
public class SimpleFloatFX : Component
{
    private const float Softness = 0.1f;

    public float rate = 1;
    public float factor = 1;
    /// <summary>
    /// Shifts the wave in radians, so that objects sharing a clock and a rate need not move in
    /// step.
    /// </summary>
    public float phase;

    /// <summary>Floats in the world, and comes along when something else moves it.</summary>
    public bool globalTranslation;
    public Vector3 axis = Vector3.up;
    public TimeCategory timeType = TimeCategory.Game;

    private Vector3 mOrigPosition;
    private Vector3 mPrevPosition;
    private bool mPaused;

    private Vector3 Place
    {
        get => globalTranslation ? Transform.Position : Transform.LocalPosition;
        set
        {
            if (globalTranslation)
                Transform.Position = value;
            else
                Transform.LocalPosition = value;
        }
    }

    public void Pause(Dispatcher? sender) => mPaused = true;

    public void Unpause(Dispatcher? sender) => mPaused = false;

    /// <summary>
    /// The place at the first step becomes the middle of the floating.
    /// </summary>
    protected override void OnFirstStep() => mOrigPosition = mPrevPosition = Place;

    protected override void OnStep()
    {
        // The clock behind the wave runs on during a pause; afterwards the object eases towards
        // the wave's present place instead of jumping there.
        if (mPaused)
            return;
        var place = Place;
        if (globalTranslation)
            mOrigPosition += place - mPrevPosition;
        var goal = mOrigPosition + axis * (factor * MathF.Sin(rate * RealTime.TimeFor(timeType) + phase));
        // Closes a tenth of the gap each step: 1 becomes 0.9, then 0.81. This goes by frames, not
        // seconds, so a higher frame rate follows the wave more closely.
        Place = MathUtil.Lerp(place, goal, Softness);
        mPrevPosition = place;
    }
}
