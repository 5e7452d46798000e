/*
 * Starts the client, runs it and ends with an exit code: 2 when the options give nothing to play,
 * 1 after a HostException, 0 otherwise. Name, version, log and platform are set before the window
 * opens.
 */
using Desktop;

if (StartOptions.Read(args) is not { } options)
{
    Console.Error.WriteLine(StartOptions.Help);
    return 2;
}
App.Name = "Fernhollow Online";
App.Version = typeof(StartOptions).Assembly.GetName().Version!.ToString(3);
CrashFile.Watch();
Log.Written += static (level, line) => Console.Error.WriteLine($"{level}: {line}");
if (options.Phone)
{
    Device.Platform = Platform.Android;
}
try
{
    App.ContentFolder = options.Content ?? App.ContentFolder;
    // Checked before the window opens, so missing content ends with a message and code 1.
    if (!Directory.Exists(App.ContentFolder))
    {
        throw new HostException($"The game's content is missing: there is no folder {App.ContentFolder}.");
    }
    Host.Open(App.Name, options.Width, options.Height, hidden: options.Picture is not null && !Host.HasDisplay);
    Scene.Load("Startup");
    if (options.Link is { } link)
    {
        MainThread.Post(() => App.TellDeepLink(link));
    }
    Host.Run(options.Seconds, options.Picture);
    Host.Close();
    return 0;
}
catch (HostException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
