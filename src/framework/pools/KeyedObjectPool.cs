/*
 * Finds the pool of a key and passes Get and Return on to it; that pool makes new objects with the
 * given generator and its key.
 */
using System.Collections.Concurrent;

/// <summary>A pool for each key, made when it is first wanted. For any thread.</summary>
public class KeyedObjectPool<TKey, TValue> where TKey : notnull
{
    private readonly ConcurrentDictionary<TKey, Lazy<ObjectPool<TValue>>> dict = new();
    private readonly Func<TKey, Lazy<ObjectPool<TValue>>> _poolGenerator;

    public KeyedObjectPool(Func<TKey, TValue> keyedObjectGenerator)
    {
        ArgumentNullException.ThrowIfNull(keyedObjectGenerator);
        // GetOrAdd may run this twice when threads race, but only the stored Lazy is opened, so
        // they share one pool.
        _poolGenerator = key => new Lazy<ObjectPool<TValue>>(() => new ObjectPool<TValue>(() => keyedObjectGenerator(key)));
    }

    public TValue Get(TKey key) => PoolOf(key).Get();

    public void Return(TKey key, TValue item) => PoolOf(key).Return(item);

    private ObjectPool<TValue> PoolOf(TKey key) => dict.GetOrAdd(key, _poolGenerator).Value;
}
