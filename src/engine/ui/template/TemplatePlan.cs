using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A template made ready: what to create, and what to set afterwards.</summary>
sealed class TemplatePlan
{
    public sealed class Node
    {
        public string Name = "";
        public int Parent = -1;
        public TemplatePlan? Use;
        /// <summary>The depth from which the panels of a used template count, free as its layer is.</summary>
        public int Around;
        public bool IsFree;
        public bool Active = true;
        public Vector3? Position, Scale;
        public Quaternion? Rotation;
        public int? Layer;
        public string Tag = "";
        public readonly List<Type> Parts = [];
        /// <summary>The place of its first component among all of them.</summary>
        public int FirstPart;
    }

    /// <summary>What a step works on: everything that was created, in the template's order.</summary>
    /// <param name="Around">The depth from which panels without one of their own count.</param>
    public readonly record struct Made(SceneObject[] Nodes, Component[] Parts, int Around);

    public readonly List<Node> Nodes = [];
    public readonly List<Action<Made>> Steps = [];
    public readonly List<TemplateProblem> Problems = [];
    /// <summary>Read when they are first needed: templates are read ahead, and all their pictures together fill the memory.</summary>
    public readonly List<Lazy<object>> Pictures = [];
    int _parts;

    /// <summary>The topmost widget's depth, for templates without a panel of their own.</summary>
    public int TopDepth;

    /// <summary>Its own and those of the templates in it. Any thread may do it.</summary>
    public void FetchPictures()
    {
        foreach (var picture in Pictures)
            _ = picture.Value;
        foreach (var node in Nodes)
            node.Use?.FetchPictures();
    }

    public void Seal()
    {
        foreach (var node in Nodes)
        {
            node.FirstPart = _parts;
            _parts += node.Parts.Count;
        }
    }

    /// <summary>Builds everything outside the scene; it comes to life when its top node gets a parent.</summary>
    /// <param name="layer">For every node that names none.</param>
    /// <param name="around">The depth from which panels without one of their own count.</param>
    public SceneObject Build(int layer, int around = 0)
    {
        var made = new Made(new SceneObject[Nodes.Count], new Component[_parts], around);
        for (var i = 0; i < Nodes.Count; i++)
        {
            var plan = Nodes[i];
            var above = i == 0 ? null : made.Nodes[plan.Parent];
            SceneObject node;
            if (plan.Use is { } used)
            {
                node = used.Build(plan.Layer ?? above?.Layer ?? layer, plan.Around + (plan.IsFree ? around : 0));
                if (plan.Name.Length > 0)
                    node.Name = plan.Name;
                if (above is not null)
                    node.SetParent(above);
            }
            else
                node = above is null ? SceneObject.Detached(plan.Name) : new(plan.Name, above);
            made.Nodes[i] = node;
            if (plan.Use is null)
                node.Layer = plan.Layer ?? above?.Layer ?? layer;
            if (plan.Position is { } position)
                node.LocalPosition = position;
            if (plan.Rotation is { } rotation)
                node.LocalRotation = rotation;
            if (plan.Scale is { } scale)
                node.LocalScale = scale;
            if (plan.Tag.Length > 0)
                node.Tag = plan.Tag;
            if (!plan.Active)
                node.Active = false;
            for (var p = 0; p < plan.Parts.Count; p++)
                made.Parts[plan.FirstPart + p] = node.Add(plan.Parts[p]);
        }
        foreach (var step in Steps)
            step(made);
        return made.Nodes[0];
    }
}
