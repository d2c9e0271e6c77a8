namespace Veylorn;

/// <summary>The tag below a quest's row: the time that is left, or the continues of the best run.</summary>
public sealed class QuestContentsOptionalInfo : Component
{
    public enum DisplayMode { None, InfoText, ContinueNum, NoContinue }

    [Ui] SceneObject _noContinueObj, _nullContinueNum, _nullInfoText;
    [Ui] Label _continueNumText, _infoText;

    public bool IsDisplayInfoText => _nullInfoText.IsLive;

    public void SetInfoText(string text) => _infoText.Text = text;
    public void ClearInfoText() => SetInfoText("");
    public void SetContinueNumText(string text) => _continueNumText.Text = text;

    public void SetDisplayMode(DisplayMode mode) =>
        (_nullInfoText.Active, _nullContinueNum.Active, _noContinueObj.Active) = (mode == DisplayMode.InfoText, mode == DisplayMode.ContinueNum, mode == DisplayMode.NoContinue);
}
