using System.Collections.Concurrent;

public interface IInstanceFactory<in TKey, out TValue>
{
    TValue GetOrCreate(TKey key);
}

/// <summary>One instance a key, for any thread. An instance that cannot be kept is handed out all the same.</summary>
public class ThreadsafeInstanceFactory<TKey, TValue>(Func<TKey, TValue> createInstanceFunc) : IInstanceFactory<TKey, TValue> where TKey : notnull
{
    private readonly ConcurrentDictionary<TKey, TValue> instances = new();

    public TValue GetOrCreate(TKey key)
    {
        try
        {
            return instances.GetOrAdd(key, createInstanceFunc);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return createInstanceFunc(key);
        }
    }
}
