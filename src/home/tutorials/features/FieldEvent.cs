/// <summary>An event of its own that a component offers to others.</summary>
[Serializable]
public class FieldEvent : IFieldEvent
{
    private Action _OnInvoke = static () => { };

    public void Wireup(Action onInvoke, bool wireup)
    {
        if (wireup)
            _OnInvoke += onInvoke;
        else
            _OnInvoke = (Action)Delegate.Remove(_OnInvoke, onInvoke)!;
    }

    public void Invoke() => _OnInvoke();
}
