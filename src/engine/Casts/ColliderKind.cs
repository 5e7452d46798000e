/*
 * Selects which tests a Collider runs; a new one starts as Box, the zero value.
 */
namespace Engine;

public enum ColliderKind
{
    Box, Ball, Mesh
}
