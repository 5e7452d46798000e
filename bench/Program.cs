using System.Globalization;
using Bench;

// Bench [part of a name]: measures, and prints each figure beside the one that was measured when the base was chosen. Build with -c Release.
if (OperatingSystem.IsLinux() && File.ReadAllText("/proc/loadavg").Split(' ')[0] is var load
    && double.Parse(load, CultureInfo.InvariantCulture) > Environment.ProcessorCount / 2.0)
{
    Console.WriteLine($"This machine is busy (load {load}): what needs many processors, as drawing without a graphics card, takes longer than it should.");
}
foreach (Type type in typeof(Measurement).Assembly.GetTypes().Where(static t => t.IsSubclassOf(typeof(Measurement)) && !t.IsAbstract)
    .OrderBy(static t => t.Name, StringComparer.Ordinal))
{
    if (args.Length == 0 || type.Name.Contains(args[0], StringComparison.OrdinalIgnoreCase))
    {
        Console.WriteLine(type.Name);
        ((Measurement)Activator.CreateInstance(type)!).Run();
    }
}
