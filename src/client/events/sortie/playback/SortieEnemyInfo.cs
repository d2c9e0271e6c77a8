/*
 * Fills in the picture and the names of a sortie's enemy, and shows or hides the whole panel.
 */
namespace Veylorn;

/// <summary>Names a sortie's enemy.</summary>
public sealed class SortieEnemyInfo : Component
{
    [Ui] Picture _bossTex;
    [Ui] Label _nameLabel, _homeLabel;

    public void SetInfo(int cid, string bossName, string homeName)
    {
        SetCardTexture(cid);
        (_nameLabel.Text, _homeLabel.Text) = (bossName, homeName);
    }

    /// <returns>Whether the picture is there already.</returns>
    public bool SetCardTexture(int cid)
    {
        _bossTex.ShowCharaIcon(cid);
        // True only if the texture now set bears the name of this character's icon; with no
        // texture yet it is false.
        return _bossTex.Texture?.Name == CharaPicture.Icon(cid);
    }

    public void SetActiveUI(bool enable) => Object.Active = enable;
}
