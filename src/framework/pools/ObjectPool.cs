using System.Collections.Concurrent;

/// <summary>Keeps idle objects for whoever needs one next. For any thread.</summary>
public class ObjectPool<T>(Func<T> objectGenerator)
{
    private readonly ConcurrentBag<T> _objects = [];
    private readonly Func<T> _objectGenerator = objectGenerator ?? throw new ArgumentNullException(nameof(objectGenerator));

    public T Get() => _objects.TryTake(out var item) ? item : _objectGenerator();

    public void Return(T item) => _objects.Add(item);
}
