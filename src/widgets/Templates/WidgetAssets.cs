/*
 * Registers how font and atlas files become objects, from a module initialiser, so no caller has
 * to do it first.
 */
using System.Runtime.CompilerServices;

namespace Widgets;

/// <summary>Teaches the engine the files that only widgets use.</summary>
internal static class WidgetAssets
{
#pragma warning disable CA2255 // nobody may have to call this before loading a font
    [ModuleInitializer]
#pragma warning restore CA2255
    public static void AddKinds()
    {
        // OfType drops fallbacks that came back null, since Font.Look calls each unchecked; the
        // font reads its bytes through a pointer later, hence Keep.
        AssetKinds.Add(".ttf", static file =>
            new Font(file.Name, file.Keep(), [.. file.Names("fallbacks").Select(file.Load<Font>).OfType<Font>()]), links: true);
        AssetKinds.Add(".atlas", static file => AtlasFile.Read(file.Name, file.Bytes, file.Load<Texture>), links: true);
    }
}
