/*
 * Takes its turn before plain diaries, even those created earlier.
 */
namespace Ferrowind.Tests;

[RunsFirst]
sealed class EarlyDiary : Diary;
