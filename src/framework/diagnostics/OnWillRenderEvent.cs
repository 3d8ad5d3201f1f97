/// <summary>
/// Runs an action when any of several renderers is about to be drawn, once a frame and camera. A registration is known by its token.
/// </summary>
public sealed class OnWillRenderEvent : Component
{
    /// <summary>
    /// Raised before it is handed out, so the first token is 1 and 0 stays free for "not registered
    /// yet".
    /// </summary>
    private static int registerTokenCount;

    /// <summary>
    /// Remembers whose event this component has joined, both to avoid joining twice and to leave
    /// again in OnDestroyed.
    /// </summary>
    private readonly List<Renderer> heard = [];
    private RegisterInfo? registerInfo;

    /// <param name="onWillRenderToken">0 before the first registration; pass the same variable again to add renderers and to unregister.</param>
    public static void Register(IReadOnlyList<Renderer>? renderers, Action function, ref int onWillRenderToken)
    {
        if (renderers == null)
            return;
        // A lambda cannot capture a ref parameter, hence the copy.
        var token = onWillRenderToken;
        // Looks for the registration that already has this token, so that renderers added later
        // share its action and its once-a-frame guard. Token 0 matches none.
        var own = renderers.Where(static renderer => renderer.Exists()).Select(static renderer => renderer.GetComponent<OnWillRenderEvent>()?.registerInfo)
            .FirstOrDefault(info => info?.RegisterToken == token);
        foreach (var renderer in renderers)
        {
            if (!renderer.Exists())
                continue;
            var component = renderer.GetComponent<OnWillRenderEvent>().OrNull() ?? renderer.GameObject.AddComponent<OnWillRenderEvent>();
            component.Listen(renderer);
            // A component without a registration takes the caller's own. One that belongs to
            // another token keeps it and gets the function added; one that already has this token
            // is left as it is.
            if (component.registerInfo == null)
            {
                own ??= new RegisterInfo(onWillRenderToken = ++registerTokenCount, function);
                component.registerInfo = own;
            }
            else if (component.registerInfo.RegisterToken != onWillRenderToken)
                component.registerInfo.Add(function);
        }
    }

    public static void Unregister(IReadOnlyList<Renderer>? renderers, Action function)
    {
        OnWillRenderEvent[] components = [.. (renderers ?? []).Where(static renderer => renderer.Exists())
            .Select(static renderer => renderer.GetComponent<OnWillRenderEvent>()).OfType<OnWillRenderEvent>()];
        // Also where the action has joined somebody else's registration: it must not outlive its own.
        foreach (var component in components)
            component.registerInfo?.Remove(function);
        // Components of one registration share its count, so it is final only after the loop above
        // has made all its removals.
        foreach (var component in components)
            if (component.registerInfo is not { RefCount: > 0 })
                Destroy(component);
    }

    protected override void OnDestroyed()
    {
        // The renderers' events would otherwise go on calling a destroyed component.
        foreach (var renderer in heard)
            renderer.BeforeDrawing -= OnWillRender;
    }

    private void Listen(Renderer renderer)
    {
        if (heard.Contains(renderer))
            return;
        heard.Add(renderer);
        renderer.BeforeDrawing += OnWillRender;
    }

    private void OnWillRender(Camera camera) => registerInfo?.Call(camera);

    /// <summary>What the components of one registration share.</summary>
    private sealed class RegisterInfo(int token, Action function)
    {
        private Action? onWillRenderObject = function;
        private int lastCallFrame = -1;
        private Camera? lastCallCamera;

        public int RegisterToken { get; } = token;

        public int RefCount { get; private set; } = 1;

        public void Add(Action another)
        {
            onWillRenderObject += another;
            RefCount++;
        }

        public void Remove(Action gone)
        {
            // Subtracting an action that is not in the list gives an equal delegate, so the count
            // stays put. With two components sharing one action, the first Remove takes RefCount
            // from 1 to 0 and the second finds null equal to null and returns.
            var others = onWillRenderObject - gone;
            if (others == onWillRenderObject)
                return;
            onWillRenderObject = others;
            RefCount--;
        }

        public void Call(Camera camera)
        {
            // Three renderers of one registration drawn by camera A and then by camera B in the
            // same frame cause two calls, not six. The pair is stored before the action runs, so
            // an action that leads back here with the same camera does not run again.
            if (lastCallFrame == Clock.Frame && lastCallCamera == camera)
                return;
            (lastCallFrame, lastCallCamera) = (Clock.Frame, camera);
            onWillRenderObject?.Invoke();
        }
    }
}
