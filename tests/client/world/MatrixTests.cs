/*
 * Pins down the conventions of the vector, matrix, quaternion and transform classes with small
 * cases worked out by hand. The cases cover element order, the order in which products apply,
 * tolerance, and calls whose output is also an input. Each one builds its own objects, so no state
 * passes between them. Results of trigonometry go through AreNear, which accepts a distance below
 * Near, while exact elements are compared directly.
 */
using util;
using wrap;
using Xunit;
using zq3d;

namespace ClientTests;

public sealed class MatrixTests
{
    private const float Near = 1e-4f;

    [Fact]
    public void Vectors_compare_and_shorten_with_a_small_margin()
    {
        // The margin of equality lies between 0.000005 and 0.00002 on one axis.
        Assert.True(new Vector3D() == new Vector3D(0, 0, 0.000005f));
        Assert.True(new Vector3D() != new Vector3D(0, 0, 0.00002f));
        var v = new Vector3D(3, 0, 4);
        Assert.True(v.normalize());
        Assert.Equal("(0.60, 0.00, 0.80)", v.ToString());
        Assert.False(new Vector3D().normalize());
        // This length of 0.000001 is inside the equality margin, yet it can be normalised; the
        // exact zero vector above cannot.
        Assert.True(new Vector3D(0.000001f, 0, 0).normalize());
        Assert.Same(Vector3D.xAxis, Vector3D.getAxis(-1));
    }

    [Fact]
    public void Elements_stand_row_by_row()
    {
        var m = new zq3d.Matrix();
        m.setTranslation(1, 2, 3);
        m.scale(2, 1, 1);
        // Element 3 holds the x translation, so the translation is the last column of a row-by-row
        // layout. It stays 1 because scale works on the axes and not on the position.
        Assert.Equal((2, 1, 0, 1), (m.get(0), m.get(3), m.get(12), m.get(15)));
        m.translate(1, 0, 0);
        // The new step is taken along the scaled axis: 1 + 2 * 1 = 3.
        Assert.Equal("(3.00, 2.00, 3.00)", m.getPos().ToString());
        m.set(13, 9);
        // Element 13 is in the bottom row, which ignores writes and keeps its 0.
        Assert.Equal(0, m.get(13));
        Assert.Throws<ArgumentOutOfRangeException>(() => m.get(16));
    }

    [Fact]
    public void A_product_applies_its_first_matrix_first_also_to_itself()
    {
        var move = new zq3d.Matrix();
        move.setTranslation(1, 0, 0);
        var turn = new zq3d.Matrix();
        turn.rotate(0, 1, 0, 90);
        AreNear(new(0, 0, -1), turn.getRight());
        move.multiply(move, turn);
        // Moving to (1, 0, 0) and then turning by 90 degrees about y gives (0, 0, -1). With the
        // factors swapped the position would stay (1, 0, 0). The target is also the first factor,
        // so the product must not overwrite elements it still has to read.
        AreNear(new(0, 0, -1), move.getPos());
        turn.multiply(turn);
        AreNear(new(-1, 0, 0), turn.getRight());
    }

    [Fact]
    public void An_inverse_undoes_also_a_quarter_turn()
    {
        var m = new zq3d.Matrix();
        m.setRotationZXY(20, 90, 30);
        m.setTranslation(1, 2, 3);
        var inverse = new zq3d.Matrix(m);
        inverse.invert();
        var point = new Vector3D(5, 6, 7);
        m.transVector(point, point);
        inverse.transVector(point, point);
        AreNear(new(5, 6, 7), point);
    }

    [Theory]
    [InlineData(30, 40, 50, true)]
    [InlineData(90, 40, 0, false)]
    public void A_view_tells_its_pitch_and_whether_it_looks_straight_down(float x, float y, float z, bool unique)
    {
        var m = new zq3d.Matrix();
        m.setRotationZXY(x, y, z);
        m.invert();
        var angles = new Vector3D();
        // The inverted rotation serves as a view matrix. At a pitch of 90 degrees the result is
        // false because the angles are no longer unique, but the pitch itself must still be right.
        Assert.Equal(unique, m.getRotationZXY(angles));
        Assert.Equal(x, float.RadiansToDegrees(angles.getX()), 0.1f);
    }

    [Fact]
    public void The_orders_of_turning_differ()
    {
        var a = new zq3d.Matrix();
        var b = new zq3d.Matrix();
        a.setOrderedRotation(30, 40, 0, 0);
        b.setOrderedRotation(30, 40, 0, 5);
        Assert.True(a.getAt() != b.getAt());
        b.setOrderedRotation(1, 2, 3, 6);
        Assert.True(a.getAt() != b.getAt());
    }

    [Fact]
    public void A_rotation_survives_the_way_through_a_quaternion()
    {
        var from = new zq3d.Matrix();
        var to = new zq3d.Matrix();
        to.rotate(0, 1, 0, 80);
        to.setTranslation(10, 0, 0);
        var half = new zq3d.Matrix();
        half.slerp(from, to, 0.5f);
        var expected = new zq3d.Matrix();
        expected.rotate(0, 1, 0, 40);
        // Halfway between 0 and 80 degrees is 40, and the position is blended as well, from 0 to
        // 10 giving 5.
        AreNear(expected.getAt().m_value, half.getAt());
        AreNear(new(5, 0, 0), half.getPos());
        to.setRotationZXY(90, 0, 0);
        Assert.Throws<InvalidOperationException>(() => new wrap.Quaternion().fromMatrix(to));
    }

    [Fact]
    public void A_transform_has_a_matrix_of_its_own()
    {
        var t = new Transform();
        t.rotate(0, 0, 1, 90);
        var copy = new Transform(t);
        Assert.True(copy.equals(t));
        copy.transpose();
        Assert.False(copy.equals(t));
        // Transposing a pure rotation inverts it, so the product with the untouched t is the
        // identity and its right axis is x again. Had the copy shared t's matrix, t would have
        // been transposed too.
        copy.multiply(copy, t);
        AreNear(Vector3.UnitX, copy.m_matrix.getRight());
        var seen = new Vector3D();
        T3DMath.mat_transVector(t, new(1, 0, 0), seen);
        AreNear(Vector3.UnitY, seen);
    }

    private static void AreNear(Vector3 expected, Vector3D actual) => Assert.True(Vector3.Distance(expected, actual.m_value) < Near, $"{expected} {actual}");
}
