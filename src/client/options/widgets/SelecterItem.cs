/*
 * Holds a choice's text and number, and ButtonSelecter switches its mark on when that number is
 * the selected one.
 */
namespace Veylorn;

/// <summary>One choice of a <see cref="ButtonSelecter"/>.</summary>
public sealed class SelecterItem : Component
{
    [Ui] Label _label;
    [Ui] SceneObject _chosen;

    public int Index { get; private set; }

    public void Initialize(string str, int index) => (_label.Text, Index) = (str, index);
    public string GetText() => _label.Text;
    public void ShowChosen(bool isChosen) => _chosen.Active = isChosen;
}
