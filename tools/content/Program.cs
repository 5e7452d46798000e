// ContentBuilder SOURCES TARGET [--times]: makes all content. The build runs it; by hand: dotnet run --project tools/content content artifacts/content
if (args.Length is < 2 or > 3)
{
    Console.Error.WriteLine("ContentBuilder SOURCES TARGET [--times]");
    return 2;
}
string target = Path.GetFullPath(args[1]);
Directory.CreateDirectory(Path.GetDirectoryName(target)!);
using FileStream turn = await Turn(target + ".lock");
Action<string, long>? took = args.Length == 3 ? static (maker, time) => Console.WriteLine($"{maker}: {time} ms") : null;
return Builder.Run(Path.GetFullPath(args[0]), target, Console.Error.WriteLine, took) ? 0 : 1;

// Two builds at once in one working copy: the second waits.
static async Task<FileStream> Turn(string path)
{
    for (int tries = 0; ; tries++)
    {
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException) when (tries < 1200)
        {
            await Task.Delay(100).ConfigureAwait(false);
        }
    }
}
