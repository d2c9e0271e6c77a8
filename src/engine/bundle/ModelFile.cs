using System.Numerics;
using System.Runtime.InteropServices;

namespace Veylorn.Engine;

/// <summary>A body or a thing as bundles hold it: nodes, a surface that one of them carries, and the picture on it.</summary>
/// <param name="Nodes">Parents come before their children; the first one is the model itself. None is turned at rest.</param>
/// <param name="Surface">The node that shows the mesh. The mesh's bones are numbers of nodes; without any it is stiff.</param>
/// <param name="Picture">A picture file.</param>
public sealed record ModelFile(ModelFile.Node[] Nodes, int Surface, Mesh Mesh, string Shader, ReadOnlyMemory<byte> Picture)
{
    /// <summary>No sound skeleton is that deep, and an endless one must not end the game.</summary>
    const int DeepestNode = 200;

    public readonly record struct Node(string Name, int Parent, Vector3 Place);

    Texture? _unpacked;

    /// <summary>The slow part of <see cref="Build"/>. It is done once, and any thread may do it.</summary>
    public Texture? Unpack(string name) => _unpacked ??= Texture.FromFile(name, Picture.Span);

    /// <summary>The model as an object to copy, outside every scene.</summary>
    public SceneObject Build(string name)
    {
        var made = new SceneObject[Nodes.Length];
        for (var i = 0; i < made.Length; i++)
        {
            made[i] = i == 0 ? SceneObject.Detached(name) : new(Nodes[i].Name, made[Nodes[i].Parent]);
            made[i].LocalPosition = Nodes[i].Place;
        }
        var surface = Mesh.Bones.Length == 0 ? made[Surface].Add<MeshRenderer>() : made[Surface].Add<SkinRenderer>();
        surface.Mesh = Mesh;
        surface.Material = new(Shader) { Name = name, Color = Color.White, MainTexture = Unpack(name) };
        if (surface is SkinRenderer skin)
        {
            skin.Bones = made;
            Mesh.BindPoses = Array.ConvertAll(made, static node => Matrix4x4.CreateTranslation(-node.Position));
        }
        return made[0];
    }

    public byte[] ToBytes()
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Nodes.Length);
        foreach (var node in Nodes)
        {
            writer.Write(node.Name);
            writer.Write(node.Parent);
            Write([node.Place]);
        }
        writer.Write(Surface);
        Write(Mesh.Positions);
        Write(Mesh.Normals);
        Write(Mesh.Uvs);
        Write(Mesh.Parts[0]);
        Write(Mesh.Bones);
        writer.Write(Shader);
        Write(Picture.Span);
        return stream.ToArray();

        void Write<T>(ReadOnlySpan<T> values) where T : unmanaged
        {
            writer.Write(values.Length);
            writer.Write(MemoryMarshal.AsBytes(values));
        }
    }

    /// <summary>Throws for a file that is damaged.</summary>
    public static ModelFile Read(ReadOnlyMemory<byte> file)
    {
        using var reader = new BinaryReader(new MemoryStream(file.ToArray()));
        var nodes = new Node[Count(1)];
        var depths = new int[nodes.Length];
        for (var i = 0; i < nodes.Length; i++)
        {
            nodes[i] = new(reader.ReadString(), reader.ReadInt32(), Read<Vector3>()[0]);
            if (i == 0)
                continue;
            var parent = nodes[i].Parent;
            var isKnown = parent >= 0 && parent < i;
            if (isKnown)
                depths[i] = depths[parent] + 1;
            if (!isKnown || depths[i] > DeepestNode)
                throw new InvalidDataException($"the model's node \"{nodes[i].Name}\" has no parent, or too many");
        }
        var surface = reader.ReadInt32();
        var mesh = new Mesh { Positions = Read<Vector3>(), Normals = Read<Vector3>(), Uvs = Read<Vector2>(), Parts = [Read<ushort>()], Bones = Read<BoneShare>() };
        // The screen refuses such a mesh, and whoever waits for the model can still get a plain one now.
        if (Array.Exists(mesh.Parts[0], i => i >= mesh.Positions.Length))
            throw new InvalidDataException("the model has triangles between corners that it lacks");
        return new(nodes, surface, mesh, reader.ReadString(), Read<byte>());

        T[] Read<T>() where T : unmanaged
        {
            var values = new T[Count(Marshal.SizeOf<T>())];
            reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
            return values;
        }

        int Count(int size)
        {
            var count = reader.ReadInt32();
            return count >= 0 && (long)count * size <= file.Length ? count : throw new InvalidDataException("the model is damaged");
        }
    }
}
