using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using ContentBuilder.Models.People;

namespace ContentBuilder.Core;

/// <summary>
/// The lists by which the client finds models, sounds and textures on the servers: number, name and MD5 of each package.
/// Numbers are big-endian; a text and a hash begin with their length in one byte.
/// </summary>
public static class ResourceLists
{
    /// <returns>The lists by their resource ids.</returns>
    public static IEnumerable<(string Id, byte[] List)> Make(IReadOnlyCollection<(ContentPackage Package, byte[] Bytes)> packages)
    {
        yield return ("FL000001", List("MI", p =>
        {
            int model = Number(p.Package.Id[2..^1]);
            return [.. Record(model, NameOf(p.Package), p.Bytes), (byte)(ItemMaker.HidesHair(model) ? 1 : 0)];
        }));
        yield return ("FL000003", List("SN BA ME SE SJ", p => Record(Number(p.Package.Id[2..]), p.Package.Id, p.Bytes)));
        yield return ("FL000004", List("TX", p =>
        {
            byte[] record = [.. Record(Number(p.Package.Id[2..]), p.Package.Files[0].Index["name"]!.ToString(), p.Bytes), 0];
            return [.. Big(record.Length + 4), .. record];
        }));

        byte[] List(string kinds, Func<(ContentPackage Package, byte[] Bytes), byte[]> record)
        {
            byte[][] records = [.. packages.Where(p => kinds.Split(' ').Contains(p.Package.Id[..2]))
                .OrderBy(static p => p.Package.Id, StringComparer.Ordinal).Select(record)];
            return [.. Big(records.Length), .. records.SelectMany(static r => r)];
        }
    }

    private static byte[] Record(int number, string name, byte[] package)
    {
        byte[] text = Encoding.UTF8.GetBytes(name), hash = MD5.HashData(package);
        return [.. Big(number), (byte)text.Length, .. text, (byte)hash.Length, .. hash];
    }

    /// <summary>A model's own data file bears its name.</summary>
    private static string NameOf(ContentPackage model) =>
        model.Files.Select(static f => f.Path).FirstOrDefault(static p => p.EndsWith("_mtxt.bytes", StringComparison.Ordinal))?[..^"_mtxt.bytes".Length]
            ?? throw new ContentException($"Package {model.Id} has no \"..._mtxt.bytes\".");

    private static int Number(string digits) => int.Parse(digits, CultureInfo.InvariantCulture);

    private static byte[] Big(int value)
    {
        byte[] bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        return bytes;
    }
}
