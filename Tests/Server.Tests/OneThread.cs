// All requests of a process are stamped with the same token.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
