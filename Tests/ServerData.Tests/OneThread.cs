// Tests set the clock, the log and the seeded generator, which are the same for all of them.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
