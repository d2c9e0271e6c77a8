/*
 * Keeps corners and triangle indices in buffers on the card, for interface batches and meshes
 * alike. Either Of compares what the owner's Gpu field holds with the owner's present size and
 * version, makes new buffers or sends corners where they differ, and returns what DrawQuads or
 * Draw then paints. Batches share one index buffer, since their quads follow one pattern; each
 * mesh has its own. The static fields have no lock, so calls belong on the thread that holds the
 * graphics context.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>A corner of a mesh as the card takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
record struct GpuVertex(Vector3 Position, Vector2 Uv, uint Rgba, Vector3 Normal);

/// <summary>Corners on the card, and the triangles between them.</summary>
sealed unsafe class GpuMesh : GpuThing
{
    /// <summary>The card counts corners with 16 bits; longer runs of quads are drawn in portions.</summary>
    const int MostQuads = 0x10000 / 4;
    const int Float = 0x1406, Byte = 0x1401;

    static uint _quadIndices;
    static GpuVertex[] _vertices = [];

    readonly uint _array;
    readonly uint _buffer, _indices;
    readonly int _capacity, _stride;

    /// <summary>
    /// The array that the indices were made from, compared by reference: a new Parts array brings
    /// new buffers, a change inside the old one does not.
    /// </summary>
    ushort[][]? _parts;

    public int Version = -1;

    GpuMesh(int capacity, int stride, uint indices, bool ownsIndices)
    {
        (_capacity, _stride, _indices) = (capacity, stride, indices);
        uint array = _array = Rlgl.LoadVertexArray(), buffer;
        Rlgl.EnableVertexArray(array);
        _buffer = buffer = Rlgl.LoadVertexBuffer(null, capacity * stride, true);
        Layout(0);
        // The vertex array records the index buffer bound while it is enabled, so this must come
        // before it is disabled.
        Rlgl.EnableVertexBufferElement(indices);
        Rlgl.DisableVertexArray();
        Unload = () =>
        {
            Rlgl.UnloadVertexArray(array);
            Rlgl.UnloadVertexBuffer(buffer);
            if (ownsIndices)
                Rlgl.UnloadVertexBuffer(indices);
        };
    }

    /// <summary>Brings the batch's quads to the card, if they are not there yet.</summary>
    public static GpuMesh Of(UiBatch batch)
    {
        if (batch.Gpu is null || batch.Gpu._capacity < batch.Count)
        {
            batch.Gpu?.Free();
            batch.Gpu = new(batch.Vertices.Length, sizeof(UiVertex), QuadIndices(), ownsIndices: false);
        }
        if (batch.Gpu.Version != batch.Version)
        {
            batch.Gpu.Version = batch.Version;
            batch.Survey();
            batch.Gpu.Send<UiVertex>(batch.Vertices.AsSpan(0, batch.Count));
        }
        return batch.Gpu;
    }

    /// <summary>Brings the mesh to the card, if it is not there yet. Null, and one line in the log, for a faulty one.</summary>
    public static GpuMesh? Of(Mesh mesh)
    {
        var count = mesh.Positions.Length;
        if (mesh.Gpu is null || mesh.Gpu._capacity < count || mesh.Gpu._parts != mesh.Parts)
        {
            // The parts lie one after another, so each begins at the summed lengths of those
            // before it: with lengths 6 and 9, the second begins at 6.
            ushort[] triangles = [.. mesh.Parts.SelectMany(static p => p)];
            // A driver that reads beyond the corners may take the whole program down.
            if (triangles.Length > 0 && triangles.Max() >= count)
            {
                Log.ErrorOnce($"The mesh \"{mesh.Name}\" has triangles between corners that it lacks");
                return null;
            }
            mesh.Gpu?.Free();
            fixed (ushort* data = triangles)
                mesh.Gpu = new(count, sizeof(GpuVertex), Rlgl.LoadVertexBufferElement(data, triangles.Length * 2, false), ownsIndices: true) { _parts = mesh.Parts };
        }
        if (mesh.Gpu.Version == mesh.Version)
            return mesh.Gpu;
        mesh.Gpu.Version = mesh.Version;
        if (_vertices.Length < count)
            _vertices = new GpuVertex[count];
        // The other lists may be shorter than Positions: a corner without a colour becomes opaque
        // white, one without a uv or normal gets zeros.
        for (var i = 0; i < count; i++)
            _vertices[i] = new(mesh.Positions[i], i < mesh.Uvs.Length ? mesh.Uvs[i] : default,
                i < mesh.Colors.Length ? mesh.Colors[i].Packed : uint.MaxValue, i < mesh.Normals.Length ? mesh.Normals[i] : default);
        mesh.Gpu.Send<GpuVertex>(_vertices.AsSpan(0, count));
        return mesh.Gpu;
    }

    void Send<T>(ReadOnlySpan<T> vertices) where T : unmanaged
    {
        fixed (T* data = vertices)
            Rlgl.UpdateVertexBuffer(_buffer, data, vertices.Length * sizeof(T), 0);
    }

    public void DrawQuads(int count)
    {
        Rlgl.EnableVertexArray(_array);
        for (var from = 0; from < count; from += MostQuads)
        {
            // Indices begin at 0 in each portion, so the attributes move instead: of 20000 quads,
            // the second portion draws 3616, from byte 16384 * 4 * 20 = 1310720.
            if (count > MostQuads)
                Layout(from * 4 * _stride);
            Rlgl.DrawVertexArrayElements(0, Math.Min(count - from, MostQuads) * 6, null);
        }
        Rlgl.DisableVertexArray();
        GpuPace.Drew(count * GpuPace.CornersForQuad);
    }

    public void Draw(int from, int count)
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayElements(from, count, null);
        Rlgl.DisableVertexArray();
        GpuPace.Drew(count);
    }

    void Layout(int offset)
    {
        Rlgl.EnableVertexBuffer(_buffer);
        // The stride tells the two kinds apart: 20 bytes for UiVertex, 36 for GpuVertex, which
        // alone has a normal.
        var flat = _stride == sizeof(UiVertex);
        Set(0, flat ? 2 : 3, Float);
        Set(1, 2, Float);
        Set(2, 4, Byte);
        if (!flat)
            Set(3, 3, Float);

        // Moves offset past the field it describes, so the calls must follow the order of the
        // struct's fields. Bytes reach the shader scaled from 0-255 to 0-1.
        void Set(uint slot, int size, int type)
        {
            Rlgl.SetVertexAttribute(slot, size, type, type == Byte, _stride, offset);
            Rlgl.EnableVertexAttribute(slot);
            offset += type == Byte ? 4 : size * 4;
        }
    }

    static uint QuadIndices()
    {
        if (_quadIndices != 0)
            return _quadIndices;
        var indices = new ushort[MostQuads * 6];
        // Quad 1 gets 4, 5, 6, 4, 6, 7; the last, 16383, ends at 65535, the most a ushort holds.
        for (var i = 0; i < MostQuads; i++)
            for (var corner = 0; corner < 6; corner++)
                indices[i * 6 + corner] = (ushort)(i * 4 + "012023"[corner] - '0');
        fixed (ushort* data = indices)
            return _quadIndices = Rlgl.LoadVertexBufferElement(data, indices.Length * 2, false);
    }
}
