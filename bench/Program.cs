using Bench;

// Bench [part of a name]: measures, and prints each figure beside the one that was measured when the base was chosen. Build with -c Release.
foreach (Type type in typeof(Measurement).Assembly.GetTypes().Where(static t => t.IsSubclassOf(typeof(Measurement))).OrderBy(static t => t.Name, StringComparer.Ordinal))
{
    if (args.Length == 0 || type.Name.Contains(args[0], StringComparison.OrdinalIgnoreCase))
    {
        Console.WriteLine(type.Name);
        ((Measurement)Activator.CreateInstance(type)!).Run();
    }
}
