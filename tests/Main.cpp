/*
 * Runs the tests within a single Qt application.
 */
#include <gtest/gtest.h>

#include <QGuiApplication>
#include <clocale>

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  const QGuiApplication application(argc, argv);
  // Comes after the application, since Qt takes the locale from the environment.
  std::setlocale(LC_NUMERIC, "C");
  return RUN_ALL_TESTS();
}
