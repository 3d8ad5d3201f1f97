// One engine runs in the process at a time, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
