public partial class ClubsCachedDataCenter
{
    /// <summary>A value with the moment after which it no longer counts.</summary>
    /// <param name="validDuration_">Seconds; -1 for ever, 0 the usual time.</param>
    public class DataEntry<T>(T data_, long validDuration_ = 0)
    {
        public const float DefaultValidDuration = 60;

        public T data { get; } = data_;

        public DateTime timestamp { get; } = CurrentTime.Now();

        public DateTime expiration => validDuration_ switch
        {
            Forever => DateTime.MaxValue,
            0 => timestamp.AddSeconds(DefaultValidDuration),
            _ => timestamp.AddSeconds(validDuration_),
        };

        public bool IsExpired => CurrentTime.Now() > expiration;

        public T? Data => IsExpired ? default : data;
    }

    /// <summary>Entries by their keys.</summary>
    private sealed class Shelf<T>(long validDuration = 0) where T : class
    {
        private readonly Dictionary<string, DataEntry<T?>> entries = [];

        public void Put(string key, T? value) => entries[key] = new DataEntry<T?>(value, validDuration);

        public void Remove(string key) => entries.Remove(key);

        public void Clear() => entries.Clear();

        /// <summary>Whether there is a fresh entry, even one that says that there is nothing.</summary>
        public bool Has(string key) => entries.TryGetValue(key, out var entry) && !entry.IsExpired;

        public T? Read(string key) => entries.GetValueOrDefault(key)?.Data;

        public T? ReadEvenExpired(string key) => entries.GetValueOrDefault(key)?.data;

        /// <summary>An expired entry goes.</summary>
        public T? ReadOrDrop(string key)
        {
            if (entries.TryGetValue(key, out var entry) && entry.IsExpired)
                entries.Remove(key);
            return Read(key);
        }
    }
}
