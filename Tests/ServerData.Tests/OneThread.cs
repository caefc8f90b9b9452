// The rules' curves keep the coefficient that they were last evaluated with, so only one test may ask them at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
