/// <summary>An event of its own that a component offers to others.</summary>
[Serializable]
public class FieldEvent : IFieldEvent
{
    private Action _OnInvoke = static () => { };

    public void Wireup(Action onInvoke, bool wireup) => _OnInvoke = (wireup ? _OnInvoke + onInvoke : _OnInvoke - onInvoke)!;

    public void Invoke() => _OnInvoke();
}

/// <summary>An event that carries a value, and keeps it.</summary>
[Serializable]
public class FieldEvent<T> : IFieldEvent<T>
{
    private T _Value = default!;
    private Action<T> _OnInvoke = static _ => { };

    public T Value
    {
        get => _Value;
        set
        {
            if (EqualityComparer<T>.Default.Equals(value, _Value))
                return;
            _Value = value;
            Invoke();
        }
    }

    public void Wireup(Action<T> onInvoke, bool wireup) => _OnInvoke = (wireup ? _OnInvoke + onInvoke : _OnInvoke - onInvoke)!;

    public void Invoke() => _OnInvoke(_Value);

    public void Set(T value)
    {
        _Value = value;
        Invoke();
    }
}

[Serializable]
public class BoolFieldEvent : FieldEvent<bool>;
