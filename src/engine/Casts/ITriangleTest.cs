/*
 * Answers yes or no for one triangle, by its corners.
 */
namespace Engine;

internal interface ITriangleTest
{
    bool Holds(Vector3 a, Vector3 b, Vector3 c);
}
