using System.Numerics;

namespace Veylorn;

/// <summary>A sprite whose corners a clip can pull away from their places.</summary>
public sealed class UISpriteVertexMove : Sprite
{
    public Vector3 _vertexLeftBottomPos, _vertexLeftTopPos, _vertexRightTopPos, _vertexRightBottomPos;

    protected override void OnFrame()
    {
        base.OnFrame();
        Change();
    }

    public void Change()
    {
        Span<Vector3> corners = [_vertexLeftBottomPos, _vertexLeftTopPos, _vertexRightTopPos, _vertexRightBottomPos];
        for (var i = 0; i < corners.Length; i++)
            SetVertexOffset(i, new(corners[i].X, corners[i].Y));
    }
}
