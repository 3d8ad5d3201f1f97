public partial class GameEnvironment
{
    /// <summary>
    /// One group's keys, compared without case, and the sources that are asked about further ones. Every environment holds "any" and "all".
    /// </summary>
    public sealed partial class Environment
    {
        private readonly Dictionary<string, bool> lookup = new(StringComparer.OrdinalIgnoreCase);

        // Callbacks are told apart by identity: the same method wrapped twice counts twice.
        private readonly Dictionary<Action, LinkedListNode<Action>> nodeLookup = new(ReferenceEqualityComparer.Instance);
        private readonly LinkedList<Action> onEnvironmentChanged = [];
        private readonly LinkedList<Action> onEnvironmentChangedReverseOrder = [];
        private bool callbacksDisabled;

        public Environment() => Clear();

        /// <summary>While set, pushed keys count only where the pull sources can speak.</summary>
        public bool requirePuller { get; set; }

        /// <summary>Newest first; null when there are none.</summary>
        public IReadOnlyList<IConfigPuller>? PullSources { get; private set; }

        /// <summary>
        /// Pushes a descriptor with its beginnings: "Samsung SM-G960F" also gives "Samsung" and "Samsung SM". A "!" in front withdraws it.
        /// </summary>
        /// <param name="bothSpaceNormalizations">Also push the text with blanks for its "-", "_", "," and "/".</param>
        /// <param name="minSeparatorSplit">The first separator, counted from 1, before which the text is cut.</param>
        public void Add(object? descriptor, bool bothSpaceNormalizations, int minSeparatorSplit, int maxEntries) =>
            AddOrRemove(descriptor, bothSpaceNormalizations, minSeparatorSplit, maxEntries, true);

        public void Remove(object? descriptor, bool bothSpaceNormalizations, int minSeparatorSplit, int maxEntries) =>
            AddOrRemove(descriptor, bothSpaceNormalizations, minSeparatorSplit, maxEntries, false);

        public void AddSpecificKey(string key)
        {
            if (lookup.GetValueOrDefault(key))
                return;
            lookup[key] = true;
            NotifyEnvironmentChanged();
        }

        public void RemoveSpecificKey(string key)
        {
            if (lookup.Remove(key, out var held) && held)
                NotifyEnvironmentChanged();
        }

        public void AddOrRemoveSpecific(string key, bool add)
        {
            if (add)
                AddSpecificKey(key);
            else
                RemoveSpecificKey(key);
        }

        /// <summary>Watchers hear of it before the keys go, even while callbacks are disabled.</summary>
        public void Clear()
        {
            PullSources = null;
            if (lookup.Count > 2)
                CallEnvironmentChangedCallbacks();
            lookup.Clear();
            AddSpecificKey("any");
            AddSpecificKey("all");
        }

        public string[] GetCurrentKeys() => [.. lookup.Keys];

        public string GetCurrentKeys(string separator) => string.Join(separator, lookup.Keys.Where(static key => key is not ("any" or "all")));

        public void AddPullSource(IConfigPuller? source)
        {
            if (source == null)
                return;
            RemovePullSource(source.Id);
            PullSources = [source, .. PullSources ?? []];
            NotifyEnvironmentChanged();
            // After Clear the source may still be heard; it must not be heard twice.
            source.OnChanged -= NotifyEnvironmentChanged;
            source.OnChanged += NotifyEnvironmentChanged;
        }

        public void RemovePullSource(object id)
        {
            if (PullSources?.FirstOrDefault(source => ReferenceEquals(source.Id, id)) is not { } found)
                return;
            PullSources = PullSources.Count == 1 ? null : [.. PullSources.Where(source => source != found)];
            NotifyEnvironmentChanged();
            found.OnChanged -= NotifyEnvironmentChanged;
        }

        public void RemovePullSource(IConfigPuller source) => throw new InvalidOperationException("Sources are removed by their identity");

        /// <summary>Keeps changes quiet until <see cref="ReenableCallbacks"/>, which tells of them once. The two do not nest.</summary>
        public void DisableCallbacks() => callbacksDisabled = true;

        public void ReenableCallbacks()
        {
            if (!callbacksDisabled)
                return;
            callbacksDisabled = false;
            CallEnvironmentChangedCallbacks();
        }

        public void NotifyEnvironmentChanged()
        {
            if (!callbacksDisabled)
                CallEnvironmentChangedCallbacks();
        }

        /// <summary>Those in reverse order first, newest to oldest, then the others as they came. One that fails stops nobody.</summary>
        public void CallEnvironmentChangedCallbacks()
        {
            if (nodeLookup.Count == 0)
                return;
            foreach (var callback in (Action[])[.. onEnvironmentChangedReverseOrder.Reverse(), .. onEnvironmentChanged])
            {
                // An earlier callback may have taken this one away.
                if (!nodeLookup.ContainsKey(callback))
                    continue;
                Guard.Run(callback);
            }
        }

        internal void AddCallback(Action callback, bool reverseOrder)
        {
            if (!nodeLookup.ContainsKey(callback))
                nodeLookup[callback] = (reverseOrder ? onEnvironmentChangedReverseOrder : onEnvironmentChanged).AddLast(callback);
        }

        internal void RemoveCallback(Action callback)
        {
            if (nodeLookup.Remove(callback, out var node))
                node.List!.Remove(node);
        }

        /// <summary>Sets a key to hold or not, or forgets it, without telling anybody.</summary>
        internal void SetQuietly(string key, bool? holds)
        {
            if (holds is { } value)
                lookup[key] = value;
            else
                lookup.Remove(key);
        }
    }
}
