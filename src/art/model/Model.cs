using System.Numerics;

namespace Veylorn.Art;

/// <summary>A body or a thing in three dimensions: left-handed, y up, facing z, about 1.5 high.</summary>
/// <param name="Nodes">Parents come before their children; the first one is the model itself.</param>
/// <param name="Surface">The node that carries the surface.</param>
/// <param name="Triangles">Three corners each, clockwise when seen from their front.</param>
/// <param name="Bones">For each corner the two nodes that move it; empty for a stiff thing.</param>
/// <param name="Picture">An encoded picture; v runs upwards.</param>
public sealed record Model(
    ModelNode[] Nodes, int Surface, Vector3[] Positions, Vector3[] Normals, Vector2[] Uvs, ushort[] Triangles, (ushort A, ushort B, float First)[] Bones, byte[] Picture);

/// <param name="Parent">Its number; -1 for the first node.</param>
/// <param name="Place">Seen from the parent. At rest no node is turned.</param>
public sealed record ModelNode(string Name, int Parent, Vector3 Place);
