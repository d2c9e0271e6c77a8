namespace Veylorn;

/// <summary>Greys a row that can't be used, and may say why.</summary>
public sealed class RecoverItemCover : Component
{
    [Ui] SceneObject _normalCover;
    [Ui] Label _comment;

    public void ClearCover() => SetCover(false);
    public void DispCover(string msg = "") => SetCover(true, msg);
    public void SetCover(bool cover, string msg = "") => (_normalCover.Active, _comment.Text) = (cover, cover ? msg : "");
}
