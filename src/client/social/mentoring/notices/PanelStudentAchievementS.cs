/*
 * Fills the notice in which a teacher thanks the player, taking title and present from the teacher
 * master data; a graduation is handled before, and instead of, an ordinary rank-up.
 */
namespace Veylorn;

/// <summary>The player has reached a rank or graduates, and thanks the teacher.</summary>
public sealed class PanelStudentAchievementS : PanelStudentAchievement
{
    public enum Type { Normal, Graduatiton }

    public void Initialize(FriendInfo teacher, Type type, int rank)
    {
        var master = DataManager.teacher.masterData;
        Show(teacher, graduates: type == Type.Graduatiton);
        _friendInfoPlate.SetOptionalInfoEnable(false);
        if (type == Type.Graduatiton)
        {
            _labelTitle.Text = $"Rank{rank}到達！弟子卒業です！";
            _present.Show(master?.graduate_thanks?.item, master?.graduate_thanks?.comment);
        }
        else if (master?.GetRankupThanksItem(rank) is { } thanks)
        {
            // A rank without an entry in the master data gets neither line, so title and present
            // keep what they had.
            _labelTitle.Text = $"Rank{rank}に到達！";
            _present.Show(thanks.item, thanks.comment);
        }
    }
}
