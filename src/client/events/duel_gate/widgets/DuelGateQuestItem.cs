/*
 * Fills the labels of one quest's row; each setter writes straight to its label and keeps no copy,
 * so a changed value has to be set again.
 */
namespace Veylorn;

/// <summary>The row of a quest of the gate.</summary>
public sealed class DuelGateQuestItem : Component
{
    [Ui] Label _questName, _questNo, _score, _powerVal;

    public void SetQuestName(string name) => _questName.Text = name;
    public void SetQuestNo(int no) => _questNo.Text = StringUtil.IntToString(no);
    /// <summary>
    /// Zero still shows as 0, and thousands are grouped: 12345 becomes 12,345 where the culture
    /// separates with a comma.
    /// </summary>
    public void SetQuesScore(int score) => _score.Text = $"{score:#,0}";
    public void SetQuesPowerVal(int power) => _powerVal.Text = $"{power:#,0}";
}
