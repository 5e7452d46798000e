// ContentBuilder SOURCES TARGET: makes all content. The build runs it; by hand: dotnet run --project tools/content content artifacts/content
if (args.Length != 2)
{
    Console.Error.WriteLine("ContentBuilder SOURCES TARGET");
    return 2;
}
string target = Path.GetFullPath(args[1]);
Directory.CreateDirectory(Path.GetDirectoryName(target)!);
using FileStream turn = await Turn(target + ".lock");
return Builder.Run(Path.GetFullPath(args[0]), target, Console.Error.WriteLine) ? 0 : 1;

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
