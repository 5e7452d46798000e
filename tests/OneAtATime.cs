using Xunit.Sdk;
using Xunit.v3;

// The scene, the frame loop and the clocks are one for the whole process.
[assembly: Parallelization(Mode = ParallelMode.None)]
