/*
 * Drives a small tutorial through its public calls and checks in which order it lets steps begin
 * and end. The constructor builds two lessons, Summon with four steps and Train with one, and
 * activates Summon, so a test starts inside a lesson in which no step has begun. Callbacks of the
 * steps, overrides of the tutorial and the completion listener write to one shared log, whose
 * order the first test compares. The skip conditions read a shared set, which a test fills before
 * it asks for a step.
 */
using static VornEngine.Tests.TutorialTests.EStep;

namespace VornEngine.Tests;

public sealed class TutorialTests
{
    public enum ELesson { None, Summon, Train }

    public enum EStep { Nowhere, Greet, Open, Pick, Confirm, Feed }

    private readonly List<string> log = [];
    /// <summary>
    /// Read by the skip conditions when they run, not when the lessons are built, so a test can
    /// still fill it after the constructor.
    /// </summary>
    private readonly HashSet<EStep> skippable = [];
    private readonly TestTutorial tutorial;

    public TutorialTests()
    {
        tutorial = new TestTutorial(log);
        tutorial.AddSequence(Lesson(ELesson.Summon, Greet, Open, Pick, Confirm));
        tutorial.AddSequence(Lesson(ELesson.Train, Feed));
        tutorial.OnTaskCompleted.AddListener(() => log.Add("completed"));
        tutorial.ActivateSequence(ELesson.Summon);
    }

    [Fact]
    public void A_lesson_goes_step_by_step_and_ends_with_its_last_one()
    {
        foreach (var step in new[] { Greet, Open, Pick })
        {
            tutorial.ActivateTask(step);
            tutorial.SetTaskDone(step);
        }
        // Drops the lines of the first three steps, so that the comparison below covers the last
        // step and the end of the lesson.
        log.Clear();
        tutorial.ActivateSequence(ELesson.Train);       // one lesson at a time
        tutorial.ActivateTask(Confirm);
        tutorial.SetTaskDone(Pick);                     // the player is not there
        tutorial.SetTaskDone(Confirm);

        // The order is part of the contract: a step's own callback comes before the tutorial's
        // hook, "after" follows once the step is hidden, and the listener hears of it when the
        // lesson is already over.
        Assert.Equal(["Confirm begins", "Confirm is shown", "Confirm ends", "Confirm is hidden", "after Confirm", "Summon is over", "completed"], log);
        Assert.True(tutorial.IsSequenceDone(ELesson.Summon));
        Assert.False(tutorial.IsActive);
    }

    [Theory]
    [InlineData("", Greet, true, Greet)]
    [InlineData("", Pick, false, Greet)]
    [InlineData("Greet Open", Pick, true, Pick)]
    [InlineData("Greet", Pick, false, Open)]                            // what was passed over stays done
    [InlineData("Greet Open Pick", Pick, false, Confirm)]               // the wanted one too
    [InlineData("Greet Open Pick Confirm", Feed, false, Confirm)]       // of another lesson
    public void A_step_begins_when_all_before_it_are_done_or_can_be_skipped(string skip, EStep wanted, bool begins, EStep failed)
    {
        // Without RemoveEmptyEntries the empty text would give one empty name, on which Enum.Parse
        // throws.
        skippable.UnionWith(skip.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<EStep>));

        Assert.Equal(begins, tutorial.TryActivateTask(wanted, out var failedTask));
        // On success this is the wanted step itself, otherwise the one where the search stopped.
        // With Greet skippable and Pick wanted, Greet is passed over and Open stops it.
        Assert.Equal(failed, failedTask);
        // Order sorts by enum value, which is also the order of the array, so the two sides can be
        // compared item by item.
        Assert.Equal(skippable.Order(), new[] { Greet, Open, Pick, Confirm, Feed }.Where(tutorial.IsTaskDone));
        Assert.False(tutorial.IsSequenceDone(ELesson.Summon));          // skipping never ends a lesson
        Assert.DoesNotContain("completed", log);
    }

    [Fact]
    public void A_lesson_can_be_left_and_begun_again()
    {
        tutorial.ActivateTask(Greet);
        tutorial.SetTaskDone(Greet);
        tutorial.ActivateTask(Open);
        tutorial.DeactivateSequence(ELesson.Summon);
        tutorial.ActivateSequence(ELesson.Summon);
        // Nothing can be skipped here, so this works because Greet stayed done while the lesson
        // was left.
        Assert.True(tutorial.TryActivateTask(Open, out _));

        tutorial.RevertSequence(ELesson.Summon);
        Assert.False(tutorial.IsActive);
        Assert.False(tutorial.IsTaskDone(Greet));

        tutorial.SetSequenceDone(ELesson.Train);
        tutorial.ActivateSequence(ELesson.Train);
        // Marking Train as done needs no active lesson, and a lesson that is done does not start
        // again.
        Assert.Equal(ELesson.None, tutorial.ActiveSequenceId);
    }

    private TestSequence Lesson(ELesson id, params EStep[] steps)
    {
        var lesson = new TestSequence(id);
        foreach (var step in steps)
        {
            // Each pass of the loop has its own step, so the callbacks keep the right one. The
            // setters can be chained into AddTask because they return TestTask.
            lesson.AddTask(new TestTask(step)
                .SetSkipCondition(() => skippable.Contains(step))
                .SetOnActivate(() => log.Add($"{step} begins"))
                .SetOnDone(() => log.Add($"{step} ends"))
                .SetOnAfterDone(() => log.Add($"after {step}")));
        }
        return lesson;
    }

    private sealed class TestTask(EStep id) : CTutorialTask<TestTask, EStep>(id);

    private sealed class TestSequence(ELesson id) : CTutorialSequence<TestSequence, ELesson, TestTask, EStep>(id);

    private sealed class TestTutorial(List<string> log) : CTutorial<TestSequence, ELesson, TestTask, EStep>
    {
        protected override void OnTaskActivated(TestTask task) => log.Add($"{task.Id} is shown");

        protected override void OnTaskDone(TestTask task) => log.Add($"{task.Id} is hidden");

        protected override void OnSequenceDone(TestSequence sequence) => log.Add($"{sequence.Id} is over");
    }
}
