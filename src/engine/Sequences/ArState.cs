/*
 * Tells whether ArSession can be used; its State is always Unsupported.
 */
namespace Engine;

public enum ArState
{
    Unsupported, Ready
}
