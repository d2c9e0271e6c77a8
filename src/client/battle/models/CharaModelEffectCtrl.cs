namespace Veylorn;

/// <summary>The nodes of a model that its clips hide and show.</summary>
public sealed class CharaModelEffectCtrl
{
    readonly List<(SceneObject Node, bool isResetAnima)> _effectList = [];

    /// <summary>The model's top.</summary>
    public SceneObject? _parentNode;

    public void SetParentNode(SceneObject? node) => _parentNode = node;
    public void Clear() => _parentNode = null;

    /// <param name="isResetAnima">It comes back with the next motion.</param>
    public void HideEffect(string name, bool isResetAnima)
    {
        if (FindChild(_parentNode, name) is not { } node)
            return;
        node.Active = false;
        _effectList.Add((node, isResetAnima));
    }

    public void DispEffect(string name) => Show(hidden => hidden.Node.Name == name);
    public void ReestHide_OnChangeAnim() => Show(static hidden => hidden.isResetAnima);

    /// <summary>At any depth; never the node itself.</summary>
    static SceneObject? FindChild(SceneObject? node, string name) =>
        node?.Children.Select(child => child.Find(name)).FirstOrDefault(static found => found is not null);

    void Show(Predicate<(SceneObject Node, bool isResetAnima)> which)
    {
        foreach (var hidden in _effectList)
            if (which(hidden))
                hidden.Node.Active = true;
        _effectList.RemoveAll(which);
    }
}
