/*
 * Tells how the Text and Target of a PagePart are meant.
 */
namespace yxMobile;

internal enum PagePartKind
{
    Text, Heading, Picture, Link
}
