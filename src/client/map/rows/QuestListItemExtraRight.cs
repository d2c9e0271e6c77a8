namespace Veylorn;

/// <summary>The tag at the right of a quest's row: the time that is left, or the continues of the best run.</summary>
public sealed class QuestListItemExtraRight : Component
{
    public enum Type { None, TimeLimit, Continue }

    [Ui] SceneObject _nullTimeLimit, _nullNoContinue, _nullContinueNum;
    [Ui] Label _timeLimitLabel, _continueNumLabel;

    public void Initialize() => Reset();
    public bool IsTimeLimitActive() => _nullTimeLimit.Active;
    public void SetTimeLimitText(string text) => _timeLimitLabel.Text = text;
    public void SetContinue(int count) => _continueNumLabel.Text = count == 0 ? "" : StringUtil.IntToString(count);

    public void Reset()
    {
        SetShowType(Type.None, 0);
        SetTimeLimitText("");
    }

    public void SetShowType(Type type, int continueCount)
    {
        _nullTimeLimit.Active = type == Type.TimeLimit;
        _nullNoContinue.Active = type == Type.Continue && continueCount == 0;
        _nullContinueNum.Active = type == Type.Continue && continueCount != 0;
        SetContinue(continueCount);
    }
}
