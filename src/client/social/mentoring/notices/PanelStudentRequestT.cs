namespace Veylorn;

/// <summary>Shows whoever has chosen no teacher where to find one later.</summary>
public sealed class PanelStudentRequestT() : MentoringGuide("Teacher_MenuBar01_ver2", "Teacher_MenuBar02_ver2", "Teacher_FriendWindow01", "Teacher_Pic04");
