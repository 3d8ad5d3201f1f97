/// <summary>The plane over the map. It leans and flutters as fast as the player scrolls.</summary>
public class EndOfWorldReveruv : Component
{
    /// <summary>What is turned upright by the speed, and what shakes.</summary>
    public Transform? rotateRoot;
    public Transform? flutterRoot;

    /// <summary>What moves when the map scrolls.</summary>
    public Transform? scroller;
    public ParameterMapping glide = new();
    public ParameterMapping flutter = new();
    public ParameterMapping rotate = new();

    private float lastScrollX;
    private float lastInstantaneousVelocityX;

    public enum InputType
    {
        Velocity = 0,
        Acceleration = 1,
        Deceleration = 2,
        RawAcceleration = 3,
    }

    protected override void OnFirstStep()
    {
        lastScrollX = scroller.OrNull()?.LocalPosition.x ?? 0;
        foreach (var mapping in new[] { glide, flutter, rotate })
            mapping.Reset();
    }

    protected override void OnStep()
    {
        var x = scroller.OrNull()?.LocalPosition.x ?? lastScrollX;
        if (Clock.Delta > float.Epsilon)
        {
            var velocity = (lastScrollX - x) / Clock.Delta;
            var acceleration = (lastInstantaneousVelocityX - velocity) / Clock.Delta;
            glide.Update(velocity, acceleration, Clock.Delta);
            flutter.Update(velocity, acceleration, Clock.Delta);
            rotate.Update(velocity, acceleration, Clock.Delta);
            lastInstantaneousVelocityX = velocity;
        }
        lastScrollX = x;
        rotateRoot.OrNull()?.LocalRotation = Quaternion.Euler(0, rotate.Output, glide.Output);
        flutterRoot.OrNull()?.LocalRotation = Quaternion.Euler(0, 0, flutter.Output);
    }

    /// <summary>Turns a movement of the map into one of the plane.</summary>
    [Serializable]
    public class ParameterMapping
    {
        public float fullSpeed = 1;
        public float minOutput;
        public float zeroOutput;
        public float maxOutput;
        public float smoothingRate;
        public InputType inputType;

        private float smoothedInputValue;

        public float Output { get; private set; }

        public void Reset() => Output = zeroOutput;

        public void Update(float velocity, float acceleration, float deltaTime)
        {
            var sameWay = (velocity < 0) == (acceleration < 0);
            var input = inputType switch
            {
                InputType.Velocity => velocity,
                InputType.Acceleration => sameWay ? acceleration : 0,
                InputType.Deceleration => sameWay ? 0 : -acceleration,
                _ => acceleration,
            };
            smoothedInputValue = Ease.Towards(smoothedInputValue, input, smoothingRate, deltaTime);
            Output = smoothedInputValue >= 0
                ? MathUtil.RescaleClamped(smoothedInputValue, 0, fullSpeed, zeroOutput, maxOutput)
                : MathUtil.RescaleClamped(smoothedInputValue, -fullSpeed, 0, minOutput, zeroOutput);
        }
    }
}
