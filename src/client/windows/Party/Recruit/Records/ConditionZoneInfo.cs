/*
 * Reads a zone's id, then its name, as arguments run left to right.
 */
namespace orvParty;

public sealed record ConditionZoneInfo(int m_zoneId, string m_zoneName)
{
    internal static ConditionZoneInfo Read(BinaryAdapter body) => new(body.readInt32(), body.readString8S());
}
