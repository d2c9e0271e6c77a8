namespace Veylorn;

/// <summary>Explains the search for a teacher on the first visit.</summary>
public sealed class PanelStudentOpenInfo2() : MentoringGuide("Teacher_Pic02", "Teacher_Pic03");
